/*
 * Shows one artifact and offers its lock, its level-up and its evolution. Param decides which
 * buttons appear; initUI takes the record from it into m_ArtifactData, and UpdateView draws
 * everything from that field. Server answers reach the open window as notifications: a grown
 * artifact replaces the field and is drawn again, while a change in the store only renews the
 * padlock. The record shown may therefore differ from the store's, and ShowLock asks the store
 * first. Growing hides this window and opens another with the same record.
 */
using Orvex.Net;

/// <summary>All about one artifact, the player's own or not, and the ways to its growth.</summary>
public class Window_ArtifactInfoScript : DialogWindow
{
    /// <param name="OKAllClick">With it there is a second button beside OK.</param>
    public readonly record struct Param(
        ArtifactInfoType ArtifactInfoType,
        ArtifactData? ArtifactData,
        bool IsShowLock = false,
        bool IsFromSummon = false,
        Action? OKClick = null,
        Action? OKAllClick = null
    );

    ArtifactPicture picture = null!;
    LockButtons padlock = null!;
    Text Text_Power = null!;
    SceneObject SummonInfoObj = null!;
    Text Text_Name = null!;
    SceneObject Rect_ExpCard = null!;
    StarRow Rect_Stars = null!;
    Text Text_Level = null!;
    ExpBar expBar = null!;
    GameButton Rect_Rank = null!;
    Text Text_Rank = null!;
    StatsPanel stats = null!;
    SceneObject Text_SkillTitle = null!;
    SceneObject Text_ExpDesc = null!;
    ListView skills = null!;
    GameButton GameButton_LevelUp = null!;
    GameButton GameButton_Evolve = null!;
    GameButton GameButton_OK = null!;
    GameButton GameButton_OK_All = null!;
    /// <summary>
    /// Replaced at each opening and after growth. Handlers bound in bindingData read the field when
    /// they run, so they must not keep a record of their own.
    /// </summary>
    ArtifactData m_ArtifactData = new();

    Param param => DataAs<Param>();

    /// <summary>
    /// A summoned artifact shows no lock, even if IsShowLock is set.
    /// </summary>
    bool HasLock => param is { IsShowLock: true, IsFromSummon: false };

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_ArtifactInfo, param);

    /// <summary>One of the player's own, with its lock and the ways to its growth.</summary>
    public static void OpenForGrowth(ArtifactData artifact) => Open(new(ArtifactInfoType.AIT_Two, artifact, IsShowLock: true));

    protected override void bindingData()
    {
        picture = Bind<ArtifactPicture>("Stage/Image_Artifact");
        padlock = Bind<LockButtons>("Sides/Padlock");
        // Only asks the server. The padlock is drawn from the stored state, not from the click.
        padlock.Asked = locked => Net.Send(new CSEquipmentLock { targetId = m_ArtifactData.Id, locked = locked }, true);
        BindButton("Sides/GameButton_Close", HideWindow);
        Bind<GameButton>("Sides/Rect_Power").Explains("ui_tips_title_Power", "ui_tips_artifact_content_Power", new(0, -0.8f));
        Text_Power = Bind<Text>("Sides/Rect_Power/Text");
        SummonInfoObj = Bind<SceneObject>("Sides/SummonInfoObj");
        BindValues();
        Text_SkillTitle = Bind<SceneObject>("Card/Skills/Text_SkillTitle");
        Text_ExpDesc = Bind<SceneObject>("Card/Skills/Text_ExpDesc");
        skills = Bind<ListView>("Card/Skills/List");
        // Starts with no rows, as there is no artifact yet; UpdateView sets the count.
        skills.Begin(0, SkillRow, CommonUtil.GetListViewInitParam());
        GameButton_LevelUp = BindButton("Card/Buttons/GameButton_LevelUp", () => Grow(WindowType.Window_ArtifactLevelUp));
        // A disabled button still answers a click, and tells why it can't be used.
        GameButton_LevelUp.onUnEnableClick.Add(static () => Dialogs.Toast("UI_Window_HeroLevelUp_15"));
        GameButton_Evolve = BindButton("Card/Buttons/GameButton_Evolve", () => Grow(WindowType.Window_ArtifactEvolve));
        GameButton_Evolve.onUnEnableClick.Add(static () => Dialogs.Toast("hero_has_last_rank"));
        // The action is read from param at the click, not at binding, so it belongs to the present
        // opening.
        GameButton_OK = BindButton("Card/Buttons/GameButton_OK", () => Leave(param.OKClick));
        GameButton_OK_All = BindButton("Card/Buttons/GameButton_OK_All", () => Leave(param.OKAllClick));
    }

    void BindValues()
    {
        Text_Name = Bind<Text>("Card/Rect_Text/Words/Text_Name");
        Rect_ExpCard = Bind<SceneObject>("Card/Rect_ExpCard");
        Bind<GameButton>("Card/GameButton_Stars").Explains("ui_tips_title_Rarity", "ui_tips_artifact_content_Rarity", new(0, -0.7f));
        Rect_Stars = Bind<StarRow>("Card/GameButton_Stars/Rect_Stars");
        Bind<GameButton>("Card/Image_Level").Explains("UI_Window_HeroInfoScript_01", "ui_tips_content_artifact_Level", new(0, -0.5f));
        Text_Level = Bind<Text>("Card/Image_Level/Text_Level");
        expBar = Bind<ExpBar>("Card/Image_Level/Exp");
        Rect_Rank = Bind<GameButton>("Card/Rect_Rank");
        Rect_Rank.Explains("UI_Artifact_Panel_Evolution_txt", "ui_tips_content_artifact_Ascension", new(0, -0.6f));
        Text_Rank = Bind<Text>("Card/Rect_Rank/Text_Rank");
        stats = Bind<StatsPanel>("Card/Stats");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The store's update redraws the lock alone; level, rank and values wait for the two
        // answers below.
        WhileOpen.Add(ApplicationCMD.SCEquipmentUpdate, ShowLock);
        WhileOpen.Add(ApplicationCMD.SCEquipmentLevelUp, answer => ShowGrown(((SCEquipmentLevelUp)answer!).upgradeEquip));
        WhileOpen.Add(ApplicationCMD.SCEquipmentUpgrade, answer => ShowGrown(((SCEquipmentUpgrade)answer!).upgradeEquip));
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Sent at every closing, whether or not the artifact came from a summon.
        NotificationManager.Instance.Notify(ApplicationCMD.CLOSE_SUMMON_CHECK);
    }

    protected override void initUI()
    {
        // Without an artifact an empty record is drawn, which is why UpdateView allows for a
        // missing row.
        m_ArtifactData = param.ArtifactData ?? new();
        SummonInfoObj.SetActive(param.IsFromSummon);
        // OK belongs to AIT_One and the growth buttons to AIT_Two, so AIT_None has neither. The
        // second OK depends on its action alone, not on the type.
        GameButton_OK.SceneObject.SetActive(param.ArtifactInfoType == ArtifactInfoType.AIT_One);
        GameButton_OK_All.SceneObject.SetActive(param.OKAllClick != null);
        UpdateView();
    }

    void UpdateView()
    {
        var artifact = m_ArtifactData;
        var row = artifact.ConfArtifacts;
        var isExpCard = row?.IsExpCard == true;
        // False as well when there is no row, because a comparison with null is false. At level 10
        // of 10 it is false, at 9 of 10 true.
        var canLevel = artifact.Level < row?.maxLevel;
        ElementPart.Paint(ViewRoot!, row?.relation ?? 0);
        picture.SceneObject.SetActive(row != null);
        // Called even when the picture is hidden, so that the sparks of the artifact before are
        // cleared away.
        picture.Show(artifact);
        ShowLock();
        Text_Power.Content = $"{artifact.Power}";
        Text_Name.Content = artifact.Name;
        Rect_Stars.Show(row?.star ?? 0);
        Text_Level.Content = $"{artifact.Level}";
        // At the highest level the need is given as 0, whatever the table holds for that level.
        expBar.Show(artifact.Exp, canLevel ? artifact.ConfArtifactsUpLevel?.upgradeExp ?? 0 : 0);
        Text_Rank.Content = $"{artifact.Rank}";
        stats.Show(new(artifact.Attack, artifact.Defence, artifact.Hp));
        Rect_ExpCard.SetActive(isExpCard);
        Text_ExpDesc.SetActive(isExpCard);
        Text_SkillTitle.SetActive(!isExpCard);
        Rect_Rank.SceneObject.SetActive(!isExpCard);
        skills.SetCount(artifact.SkillIds.Count, true);
        // An evolution leaves the number of skills as it was but wakes one, so the rows have to be
        // drawn again and not just counted.
        skills.Refresh();

        // Growth needs a table row too: an empty record gets no growth buttons even with AIT_Two.
        var offersGrowth = param.ArtifactInfoType == ArtifactInfoType.AIT_Two && row != null;
        GameButton_LevelUp.SceneObject.SetActive(offersGrowth);
        GameButton_LevelUp.SetButtonEnable(canLevel);
        GameButton_Evolve.SceneObject.SetActive(offersGrowth);
        // Each rank wakes one skill, so with 4 skills the button works up to rank 3 and is
        // disabled at 4.
        GameButton_Evolve.SetButtonEnable(artifact.Rank < artifact.SkillIds.Count);
    }

    // The store knows best: the record may be a copy out of an answer.
    void ShowLock() => padlock.Show(HasLock ? (ArtifactModel.Instance.GetArtifactData(m_ArtifactData.Id) ?? m_ArtifactData).Locked : null);

    void ShowGrown(DEquipment? grown)
    {
        // Passes over an answer without an artifact, and one about an artifact other than the one
        // shown.
        if (grown?.id != m_ArtifactData.Id)
            return;
        // A new record is filled instead of the old one, which came from the caller and may be in
        // use elsewhere.
        m_ArtifactData = new();
        m_ArtifactData.SetArtifactData(grown);
        UpdateView();
    }

    ListItem? SkillRow(ListView list, int index)
    {
        // Null for an index outside the skills: with 4 of them, 0 to 3 give a row.
        if (index < 0 || index >= m_ArtifactData.SkillIds.Count)
            return null;
        var row = list.Take("Item");
        // Indexes start at 0 and ranks at 1, so the row at index 0 is skill 1 and turns grey below
        // rank 1.
        row.GetComponent<ArtifactEvolveSkillItem1Script>()!
            .SetData(index + 1, m_ArtifactData, m_ArtifactData.ConfArtifacts, m_ArtifactData.SkillIds[index]);
        return row;
    }

    void Grow(int window)
    {
        // Below the stronghold level needed, the player reads that level and this window stays
        // open.
        if (!ArtifactModel.Instance.IsOpen)
        {
            Dialogs.Toast("bag_Artifact_Unlock_txt", ArtifactModel.LevelNeeded);
            return;
        }
        // Hidden before the growth window opens, so the two don't stand on top of each other.
        HideWindow();
        WindowManager.ShowWindow(window, new ArtifactGrowthParam(m_ArtifactData));
    }

    void Leave(Action? before)
    {
        // The caller's action runs while the window is still open; hiding comes after it.
        EventHelper.Instance.Do(before);
        HideWindow();
    }

    void HideWindow() => WindowMemoryManager.HideWindow(Id);
}
