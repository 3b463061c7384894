/// <summary>Both banners, and between them the bar that the points pull at. Its style is "war-tug".</summary>
public class WarTug : Component
{
    static readonly Vector2 tip = new(0, -1.3f);

    /// <summary>The own one first.</summary>
    public Transform[] sides = [];
    public UIImageSlider[] scores = [];

    /// <summary>Stands where the two bars meet.</summary>
    public Transform Partition = null!;
    public GameButton GameButton_Partition = null!;

    WarParty[] parties = [];

    public void Show(WarParty own, WarParty enemy)
    {
        parties = [own, enemy];
        foreach (var (side, score, party) in sides.Zip(scores, parties))
        {
            side.Bind<AllianceBanner>("Banner").Show(party.Cloth, party.Symbol);
            side.Bind<Text>("Name").ShowName(party.Name);
            side.Bind<Text>("Num").Content = $"{party.Point}";
            score.SetData(own.Point == enemy.Point ? 0.5f : (float)party.Point / (own.Point + enemy.Point));
        }
        Partition.SetAnchorPositionX(scores[0].Transform.Size.X);
    }

    protected override void OnCreate()
    {
        GameButton_Partition.Explains("alliance_war_tug_title", "alliance_war_tug_desc", tip);
        foreach (var (index, side) in sides.Index())
            AllianceModel.OnWarTap(side.Bind<GameButton>("Banner"), () => Inspect(index));
    }

    void Inspect(int side)
    {
        if (parties.ElementAtOrDefault(side) is not { } party)
            return;
        // A war that runs spends its energy without a word to the rope.
        var war = AllianceModel.Instance.War;
        var fighting = side == 0 ? war.MyWarButtleInfo : war.EnemyWarButtleInfo;
        Window_AllianceInfoScript.Open(
            new()
            {
                AllianceId = party.Id,
                AllianceInfoType = AllianceInfoType.War,
                Energy = war.IsRaging && fighting.AllianceId == party.Id ? fighting.Energy : party.Energy,
            }
        );
    }
}
