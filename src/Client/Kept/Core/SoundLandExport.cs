/// <summary>The same as <see cref="PersonPathExport"/> for sound zones; which zones there are is left to a patch.</summary>
public class SoundLandExport : PersonPathExport
{
    protected override void RegisterPaths() { }
}
