/// <summary>An artifact's power, rank and three values, with what more levels add to them.</summary>
public class ArtifactGains : Component
{
    public Text Text_Power = null!;
    public Text Text_AddPower = null!;
    public Text Text_Rank = null!;
    public Transform? Rect_Property;

    /// <summary>As it will be after so many more levels.</summary>
    public void Show(ArtifactData artifact, int levels)
    {
        var grown = new ArtifactData();
        grown.SetArtifactDataBySn(artifact.Sn, artifact.Level + levels, artifact.Rank);
        Show(artifact, grown);
    }

    public void Show(ArtifactData before, ArtifactData after)
    {
        Text_Power.Content = $"{after.Power}";
        Gains.Show(Text_Power, Text_AddPower, after.Power - before.Power, showsNoGain: false);
        Text_Rank.Content = $"{after.Rank}";
        if (Rect_Property == null)
            return;
        EngineUtil.ClearChildrenImmediate(Rect_Property);
        AddRow("icon_Troop_atk", before.Attack, after.Attack);
        AddRow("icon_Troop_defense", before.Defence, after.Defence);
        AddRow("icon_Troop_health", before.Hp, after.Hp);
    }

    void AddRow(string icon, int before, int after) =>
        ArtifactPropertyItemScript.GetArtifactPropertyItem(Rect_Property!).SetData(icon, before, after - before, false, true);
}
