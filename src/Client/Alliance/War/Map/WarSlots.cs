/// <summary>Where the fighters stand on the war's map. A side keeps its order for the whole war, unless somebody comes or goes.</summary>
public static class WarSlots
{
    public const int Count = 30;

    const int InRow = 5;
    const float FirstRow = 250;
    const float RowPitch = 210;
    const float ColumnPitch = 212;
    const float BridgeX = 318;
    const float BankY = 110;

    /// <summary>A row fills from its middle.</summary>
    static readonly int[] columns = [0, -1, 1, -2, 2];

    /// <summary>The side's members in the order of their slots.</summary>
    public static List<WarMemberInfo> Arrange(WarButtleInfo side, string warId)
    {
        List<WarMemberInfo> members = [.. side.GetWarMemberInfos().Take(Count)];
        // One entry for each side, so that past wars leave nothing behind.
        var key = $"AllianceWarPos_{side.CampType}_{PlayerModel.Instance.ID}";
        var stored = SettingsStore.GetText(key).Split(';');
        var ids = members.ConvertAll(static member => $"{member.Id}");
        if (stored[0] == warId && stored[1..].Order().SequenceEqual(ids.Order()))
            return [.. members.OrderBy(member => Array.IndexOf(stored, $"{member.Id}", 1))];
        SettingsStore.SetText(key, string.Join(';', [warId, .. ids]));
        return members;
    }

    /// <param name="slot">From 0.</param>
    public static Vector3 PlaceOf(CampType camp, int slot) =>
        new(columns[slot % InRow] * ColumnPitch, (camp == CampType.Own ? -1 : 1) * (FirstRow + slot / InRow * RowPitch), 0);

    /// <summary>Over the bridge on the attacker's side; from the middle, over that on the defender's.</summary>
    public static Vector3[] PathBetween(Vector3 start, Vector3 end)
    {
        var x = (start.X != 0 ? start.X : end.X) > 0 ? BridgeX : -BridgeX;
        var y = MathF.Sign(start.Y) * BankY;
        return [start, new(x, y, 0), new(x, -y, 0), end];
    }

    public static float SecondsBetween(Vector3 start, Vector3 end) => 1.2f + 0.3f * (RowOf(start) + RowOf(end));

    static float RowOf(Vector3 place) => 1 + (MathF.Abs(place.Y) - FirstRow) / RowPitch;
}
