/// <summary>Both banners, and between them the bar that the points pull at. Its style is "war-tug".</summary>
public class WarTug : Component
{
    /// <summary>Each side keeps room for its number.</summary>
    const float LeastShare = 0.2f;

    static readonly Vector2 tip = new(0, -1.3f);

    public Transform[] sides = [];
    public Image ownShare = null!;
    public Transform knot = null!;
    public GameButton barButton = null!;

    WarParty[] parties = [];

    public void Show(AllianceWarData war) => Show(war.MyWarButtleInfo.Party, war.EnemyWarButtleInfo.Party);

    public void Show(WarParty own, WarParty enemy)
    {
        parties = [own, enemy];
        foreach (var (side, party) in sides.Zip(parties))
        {
            side.Bind<AllianceBanner>("Banner").Show(party.IconBgId, party.IconId);
            side.Bind<Text>("Name").Content = PlayerText.Plain(party.Name);
            side.Bind<Text>("Num").Content = $"{party.Point}";
        }
        var share = own.Point == enemy.Point ? 0.5f : (float)own.Point / (own.Point + enemy.Point);
        ownShare.FillAmount = Math.Clamp(share, LeastShare, 1 - LeastShare);
        knot.SetAnchorPositionX((ownShare.FillAmount - 0.5f) * barButton.Transform.Size.X);
    }

    protected override void OnCreate()
    {
        barButton.Explains("alliance_war_tug_title", "alliance_war_tug_desc", tip);
        foreach (var (index, side) in sides.Index())
            side.Bind<GameButton>("Banner").onEnableClick.Add(() => Inspect(parties[index]));
    }

    static void Inspect(WarParty party)
    {
        if (!AllianceModel.Instance.WarCloseTip())
            Window_AllianceInfoScript.Open(
                new()
                {
                    AllianceId = party.Id,
                    AllianceInfoType = AllianceInfoType.War,
                    Energy = party.Energy,
                }
            );
    }
}
