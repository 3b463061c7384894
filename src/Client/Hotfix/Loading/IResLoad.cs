namespace Orvex;

/// <summary>Gives the patch assembly.</summary>
public interface IResLoad
{
    /// <summary>The content of the resource, or none.</summary>
    Stream? GetStream(string name);
}
