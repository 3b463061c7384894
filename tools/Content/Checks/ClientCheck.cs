namespace Kettlehelm.Content.Checks;

/// <summary>
/// Compares what the game asks for by name with what there is. Whatever is missing would show as nothing, or fail, once a player comes
/// to it.
/// </summary>
public sealed class ClientCheck : IContentStep
{
    // The steps before this one don't wait for it.
    readonly Task<ClientRequests> reading = Task.Run(() => new ClientRequests());

    public string Name => "what code asks for";

    public void Run(ContentBuild build)
    {
        using var code = reading.GetAwaiter().GetResult();
        var views = new ViewBook(build);
        foreach (var (key, file, line) in code.Texts)
            build.Names.Ask(NameKind.Text, key, file, line);
        foreach (var (sprite, call) in code.Sprites)
            build.Names.Ask(NameKind.Sprite, sprite, call.File, call.Line);
        foreach (var (template, call) in code.Templates)
            views.Ask(template, call);
        foreach (var (view, template, call) in code.Views)
            views.Add(view, template, call);

        foreach (var kind in new[] { NameKind.Template, NameKind.Sprite, NameKind.Figure, NameKind.Sound, NameKind.Effect })
            build.Names.Complete(kind);

        foreach (var (child, call) in code.Children)
            views.Check(child, call);
        foreach (var (template, problem) in build.Shared<TemplateBook>().UnsetFields())
            build.Problems.Add(template, 0, problem);
    }
}
