using System.Xml.Linq;

/// <summary>
/// New files that wait beside the ones in use. Committing first writes down what is to happen; from then on the change is finished
/// even if the program is killed on the way.
/// </summary>
/// <param name="folder">Holds the waiting files.</param>
/// <param name="target">The folder they belong into.</param>
/// <param name="recordPath">The record that changes with them.</param>
sealed class StagedFiles(string folder, string target, string recordPath)
{
    readonly string planPath = folder + ".ready";

    public string PathOf(string file) => System.IO.Path.Combine(folder, file);

    /// <summary>Drops waiting files that nobody wants any more.</summary>
    public void KeepOnly(ICollection<string> files)
    {
        foreach (var file in Waiting().Where(f => !files.Contains(f)).ToArray())
            CFileSytem.DeleteFile(PathOf(file));
    }

    /// <summary>Makes all waiting files the ones in use. False when the disk refuses; the change then happens at the next start.</summary>
    public bool Commit(XElement record, IEnumerable<string> gone)
    {
        var plan = new XElement(
            "ready",
            record,
            new XElement("gone", gone.Select(static f => new XElement("file", new XAttribute("filename", f))))
        );
        try
        {
            SafeFile.WriteAllText(planPath, plan.ToString());
            Apply(plan);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Error($"The update can't be put in place: {e.Message}");
            return false;
        }
    }

    /// <summary>Finishes a commit that was interrupted. Does nothing when there is none.</summary>
    public void FinishCommit()
    {
        if (!File.Exists(planPath) || ContentXml.Parse(File.ReadAllText(planPath)) is not { } plan)
            return;
        try
        {
            Apply(plan);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Error($"The update can't be put in place: {e.Message}");
        }
    }

    public void Drop()
    {
        CFileSytem.DeleteFile(planPath);
        CFileSytem.DeleteDirectory(folder);
    }

    /// <summary>Can be repeated from any point until the plan is gone.</summary>
    void Apply(XElement plan)
    {
        foreach (var file in Waiting().ToArray())
        {
            var place = System.IO.Path.Combine(target, file);
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(place)!);
            SafeFile.Replace(place, PathOf(file));
        }
        foreach (var place in plan.Element("gone")!.Elements().Select(f => System.IO.Path.Combine(target, f.Text("filename"))))
            if (File.Exists(place))
                File.Delete(place);
        SafeFile.WriteAllText(recordPath, plan.Elements().First().ToString());
        File.Delete(planPath);
        CFileSytem.DeleteDirectory(folder);
    }

    IEnumerable<string> Waiting() =>
        !Directory.Exists(folder)
            ? []
            : Directory
                .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Where(static f => !f.EndsWith(".part", StringComparison.Ordinal))
                .Select(f => System.IO.Path.GetRelativePath(folder, f).Replace('\\', '/'));
}
