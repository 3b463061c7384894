/// <summary>An artifact's power, rank and three values, with what more levels add to them.</summary>
public class ArtifactGains : Component
{
    /// <summary>
    /// The total after the gain; the gain by itself goes to Text_AddPower.
    /// </summary>
    public Text Text_Power = null!;
    public Text Text_AddPower = null!;
    public Text Text_Rank = null!;
    /// <summary>
    /// May be left unset; ShowValues then skips the three values, and power and rank are still
    /// shown.
    /// </summary>
    public Transform? Rect_Property;

    /// <summary>As it will be after so many more levels.</summary>
    public void Show(ArtifactData artifact, int levels)
    {
        // The cast comes after the multiplication, so a fraction is cut once from the whole gain:
        // 2.5 a level over 3 levels adds 7, not 6.
        ShowPower(artifact.Power, (int)(artifact.ConfArtifacts!.powerUpLv * levels), artifact.Rank);
        ShowValues(artifact, levels);
    }

    public void Show(ArtifactData before, ArtifactData after)
    {
        ShowPower(before.Power, after.Power - before.Power, after.Rank);
        // Only power is compared between the two records. The values grow by the table's rate per
        // level, so with an unchanged level their gain is 0.
        ShowValues(before, after.Level - before.Level);
    }

    void ShowPower(int before, int gain, int rank)
    {
        Text_Power.Content = $"{before + gain}";
        Gains.Show(Text_Power, Text_AddPower, gain, showsNoGain: false);
        Text_Rank.Content = $"{rank}";
    }

    void ShowValues(ArtifactData before, int levels)
    {
        if (Rect_Property == null)
            return;
        // The rows are added anew below; without this a second call would pile them up under the
        // first.
        EngineUtil.ClearChildrenImmediate(Rect_Property);
        var row = before.ConfArtifacts!;
        AddRow("icon_Troop_atk", before.Attack, row.atkUpLv * levels);
        AddRow("icon_Troop_defense", before.Defence, row.defUpLv * levels);
        AddRow("icon_Troop_health", before.Hp, row.hpUpLv * levels);
    }

    void AddRow(string icon, int before, float gain) =>
        ArtifactPropertyItemScript.GetArtifactPropertyItem(Rect_Property!).SetData(icon, before, (int)gain, false, true);
}
