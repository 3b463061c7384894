using System.Globalization;
using System.Text.Json.Nodes;

namespace Hot_Project;

/// <summary>How far the player has come. The server keeps it as a text that it doesn't read.</summary>
static class GuideProgress
{
    static readonly HashSet<int> stuck = [];

    /// <summary>The last one reached; 0 before the first. This device also knows those that a lost line kept from the server.</summary>
    public static int Checkpoint => Math.Max(Saved.GuideId, SettingsStore.GetInt(CheckpointKey));

    static ClientSet Saved => GuideManager.Instance.clientSet ??= new();

    /// <summary>Servers that were set up anew give the same id to another player.</summary>
    static string CheckpointKey =>
        string.Create(CultureInfo.InvariantCulture, $"GuideCheckpoint_{PlayerModel.Instance.ID}_{PlayerModel.Instance.createTime}");

    /// <summary>What can't be read counts as nothing seen.</summary>
    public static void Read(string? json)
    {
        var saved = GuideManager.Instance.clientSet = new();
        stuck.Clear();
        try
        {
            if (string.IsNullOrEmpty(json) || JsonNode.Parse(json) is not JsonObject record)
                return;
            saved.GuideId = (int?)record[nameof(saved.GuideId)] ?? 0;
            saved.CompleteAccwizList = [.. record[nameof(saved.CompleteAccwizList)]?.AsArray().GetValues<int>() ?? []];
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or InvalidOperationException or FormatException)
        {
            LogHub.Warning("The tutorial's progress can't be read.");
        }
    }

    public static bool IsDone(int guide) => Saved.CompleteAccwizList.Contains(guide) || stuck.Contains(guide);

    /// <summary>A guide that could not go on comes again after the next login, not at once.</summary>
    public static void NoteStuck(int guide)
    {
        if (!GuideConditions.ComesEveryTime(guide))
            stuck.Add(guide);
    }

    public static void NoteCheckpoint(int step)
    {
        Saved.GuideId = step;
        SettingsStore.SetInt(CheckpointKey, step);
        Save();
    }

    public static void NoteDone(int guide)
    {
        if (IsDone(guide) || GuideConditions.ComesEveryTime(guide))
            return;
        Saved.CompleteAccwizList.Add(guide);
        // The tower asks for its guide's second step by itself.
        if (guide == GuideId.Guide_1160001)
            Saved.CompleteAccwizList.Add(GuideId.Guide_1160002);
        Save();
    }

    static void Save()
    {
        var record = new JsonObject
        {
            [nameof(Saved.GuideId)] = Saved.GuideId,
            [nameof(Saved.CompleteAccwizList)] = new JsonArray([.. Saved.CompleteAccwizList.Select(static guide => (JsonNode)guide)]),
        };
        Net.Send(new CSSaveClientSet { settings = record.ToJsonString() }, false);
    }
}
