/*
 * Draws a team as a row of cells, one for each position, for the pickers and the editors alike.
 * ShowTeam creates the missing cells and calls initUI on each, which stores the callbacks, has
 * ShowParts switch the parts on or off by type, and then fills the hero, troop and artifact cells
 * inside. Those inner cells are made when first needed and used again later. Their taps come back
 * here and go out through the stored callbacks as a position. Which position, hero and team are
 * being worked on is read from EditTeamNewModel, so that must be set before a row is drawn.
 */
using static ShowHeroAndSoldierType;

/// <summary>One position of a team: its hero, his troop and his artifact. Cells are used again, so a fill sets all that shows.</summary>
public class HeroAndSoldierItem_New : Component
{
    public SceneObject Rect_Light = null!;
    public GameButton GameButton_NoData = null!;

    /// <summary>What a hero here could carry.</summary>
    public SceneObject GearPlaces = null!;
    public Transform Transform_Hero = null!;
    public Transform Transform_Troops = null!;
    public Transform Transform_Artifact = null!;
    public SceneObject Rect_TeamCost = null!;
    public Text Text_TeamCost = null!;
    public SceneObject Image_PropertyBg = null!;
    public Text Text_Name = null!;
    public SceneObject Image_NoTouch = null!;
    public TroopPropertyRect Rect_TroopProperty = null!;
    public SceneObject Rect_ArtifactProperty = null!;
    public StarRow Rect_Stars = null!;
    public Text Text_Level = null!;
    public Text Text_Rank = null!;
    public Text Text_Power = null!;

    HeroItem_New? heroItem;
    EditTeamTroopsItem? troopsItem;
    EditTeamArtifactItem? artifactItem;
    /// <summary>
    /// The three callbacks may be null where a screen offers no such action; a tap then does
    /// nothing.
    /// </summary>
    Action<int>? OnClickHero;
    Action<int>? OnClickTroop;
    Action<int>? OnClickArtifact;

    /// <summary>
    /// Counts from 1 when set by ShowTeam, and is what the callbacks receive.
    /// </summary>
    public int position { get; private set; }

    public HeroData? Hero { get; private set; }

    public TroopData? Troop { get; private set; }

    static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    public static HeroAndSoldierItem_New CreateItem(Transform parent) =>
        UITemplate.Add<HeroAndSoldierItem_New>("Window_EditTeam/HeroAndSoldierItem_New", parent);

    /// <summary>Shows a whole team in the row, which gets its five cells the first time. The actions get the tapped position.</summary>
    /// <param name="specialAttackSn">The row of conditions that its heroes should meet; 0 for none.</param>
    public static void ShowTeam(
        Transform row,
        TeamData team,
        ShowHeroAndSoldierType type,
        Action<int>? onHero,
        Action<int>? onTroop = null,
        Action<int>? onArtifact = null,
        int specialAttackSn = 0
    )
    {
        // Adds only what is missing, so a row that has its cells is refilled without new ones.
        while (row.ChildCount < TeamData.Positions)
            CreateItem(row);
        // Takes every child of the row for a cell of this type, so nothing else may be put under
        // it.
        foreach (var (index, child) in row.Children.Index())
        {
            var at = index + 1;
            var cell = child.GetComponent<HeroAndSoldierItem_New>()!;
            cell.initUI(team.GetHeroData(at), team.GetTroopData(at), team.GetArtifactData(at), onHero, onTroop, onArtifact, type, at);
            // Has to follow initUI, which sets Hero and creates the card. The hero being worked on
            // gets null and so no veil; the others get what HeroVeils finds for this team and
            // these conditions.
            if (cell is { Hero: { } hero, heroItem: { } card })
                card.Image_NoTouch.Show(hero.ID == Teams.OperateDataId ? null : HeroVeils.ForPlace(hero, team.teamId, specialAttackSn));
        }
    }

    public void initUI(
        HeroData? hero,
        TroopData? troop,
        ArtifactData? artifact,
        Action<int>? onHero,
        Action<int>? onTroop,
        Action<int>? onArtifact,
        ShowHeroAndSoldierType type,
        int position
    )
    {
        OnClickHero = onHero;
        OnClickTroop = onTroop;
        OnClickArtifact = onArtifact;
        this.position = position;
        Hero = hero;
        Troop = troop;
        GameButton_NoData.SceneObject.SetActive(hero == null);
        GearPlaces.SetActive(type == Both);
        // The or belongs to the pattern, so the other two tests hold for both types. Only an empty
        // position is lit here; a filled one in the troop picker is lit by its troop cell.
        Rect_Light.SetActive(hero == null && type is ShowHero or ShowTroop && position == Teams.OperatePosition);
        // Must come before the fills, since InitTroops looks at whether Rect_TroopProperty is
        // active.
        ShowParts(hero == null ? null : type, hasArtifact: artifact != null);
        // For an empty position ShowParts got null and has hidden the hero, troop and artifact
        // parts, so there is nothing to fill.
        if (hero == null)
            return;
        Text_TeamCost.Content = $"{hero.TeamCost}";
        Text_Name.Content = TextOf(type == ShowTroop ? troop?.ConfTroops.name : artifact?.ConfArtifacts?.name);
        if (type is ShowHero or Both)
            InitHero(hero);
        // In the artifact picker the troop is only background: FromEditOther veils it and makes it
        // deaf to taps.
        if (type != ShowHero && troop != null)
            InitTroops(troop, type == ShowArtifact ? OpenTroopItemType.FromEditOther : OpenTroopItemType.FromEditTeam);
        // Runs without an artifact too, because SetData also draws the empty place. In the hero
        // and troop pickers AS_EditOther keeps it from reacting.
        InitArtifact(artifact, type is ShowArtifact or Both ? ArtifactState.AS_EditArtifact : ArtifactState.AS_EditOther);
    }

    protected override void OnCreate() => GameButton_NoData.onEnableClick.Add(OnClickNoData);

    /// <param name="type">Null for an empty position.</param>
    void ShowParts(ShowHeroAndSoldierType? type, bool hasArtifact)
    {
        Transform_Hero.SceneObject.SetActive(type is ShowHero or Both);
        Rect_TeamCost.SetActive(type is ShowHero);
        // True for ShowTroop, ShowArtifact and Both. Null is named in the pattern because an empty
        // position would otherwise pass as not ShowHero.
        Transform_Troops.SceneObject.SetActive(type is not (null or ShowHero));
        // Shown with every type once a hero stands here, provided that artifacts are open to the
        // player.
        Transform_Artifact.SceneObject.SetActive(type != null && ArtifactModel.Instance.CheckArtifactOpen());
        Image_PropertyBg.SetActive(type is ShowTroop or ShowArtifact);
        Rect_TroopProperty.SceneObject.SetActive(type is ShowTroop);
        Rect_ArtifactProperty.SetActive(type is ShowArtifact && hasArtifact);
        Image_NoTouch.SetActive(type is ShowArtifact && !hasArtifact);
    }

    void InitHero(HeroData hero)
    {
        // Keeps the card of an earlier fill if it still lives, and makes a new one only otherwise.
        heroItem = heroItem.IfAlive() ?? HeroItem_New.GetHeroItem(Transform_Hero);
        heroItem.IniUI(hero, OpenHeroInfoType.FromEditTeam, showteam: false, action: OperateHero);
        if (hero.ConfHero.sn == GuideId.Guide_Hero1)
            GuideManager.Instance.Add(GuideId.Guide_290003, Transform_Hero);
    }

    void InitTroops(TroopData troop, OpenTroopItemType type)
    {
        troopsItem = troopsItem.IfAlive() ?? EditTeamTroopsItem.GetEditTeamTroopsItem(Transform_Troops);
        // The lambda drops the troop it is given and reads OnClickTroop and position at the time
        // of the tap, so it follows the latest fill.
        troopsItem.InitUI(troop, type, position, _ => OnClickTroop?.Invoke(position));
        // Active only for ShowTroop, as ShowParts has just set it; the bonus is not worked out for
        // the other types.
        if (Rect_TroopProperty.SceneObject.ActiveSelf)
            Rect_TroopProperty.Show(TroopBonus.Of(troop));
        if (troop.ConfTroops.sn == GuideId.Guide_Troop1)
            GuideManager.Instance.Add(GuideId.Guide_1052001, Transform_Troops);
    }

    void InitArtifact(ArtifactData? artifact, ArtifactState state)
    {
        artifactItem = artifactItem.IfAlive() ?? EditTeamArtifactItem.GetEditTeamArtifactItem(Transform_Artifact);
        artifactItem.SetData(artifact, state, position, _ => OnClickArtifact?.Invoke(position));
        if (artifact?.ConfArtifacts is not { } kind)
            return;
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", artifact.Level);
        Text_Rank.Content = $"{artifact.Rank}";
        Text_Power.Content = $"{artifact.Power}";
        Rect_Stars.Show(kind.star);
    }

    /// <summary>
    /// An empty position asks for a hero whatever the type, as troop and artifact are shown only
    /// beside one.
    /// </summary>
    void OnClickNoData() => OnClickHero?.Invoke(position);

    /// <param name="hero">Null when he is to leave his place.</param>
    void OperateHero(HeroData? hero)
    {
        // Taking a hero out goes straight to the model for the team being edited; the row's owner
        // is not called.
        if (hero == null)
            Teams.SetTeamHeroInfo(Teams.OperateTeamId, position, 0, int.MaxValue);
        else
            OnClickHero?.Invoke(position);
    }
}
