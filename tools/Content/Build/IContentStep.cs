namespace Kettlehelm.Content.Build;

/// <summary>One kind of content: tables, figures, sounds, bundles. Program.cs lists the steps in their order.</summary>
public interface IContentStep
{
    /// <summary>What the step makes, for the progress line: "tables".</summary>
    string Name { get; }

    /// <summary>Makes the content. What is wrong with a source goes to <see cref="ContentBuild.Problems"/>.</summary>
    void Run(ContentBuild build);
}
