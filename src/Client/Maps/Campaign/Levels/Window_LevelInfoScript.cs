/// <summary>A level before the fight: its enemies, some of its loot, its special rule, and the choice of its hard twin.</summary>
public class Window_LevelInfoScript : BoundWindow
{
    /// <summary>
    /// One setting for all levels, 1 for hard and 0 for normal, so the choice made in one level
    /// also holds in the next.
    /// </summary>
    const string HardSetting = "Window_LevelInfoScript.SetMenuState";
    const float ContentBelowMenu = -288;
    const float ContentWithoutMenu = -166;

    public struct Param
    {
        public int LevelId;
    }

    /// <summary>
    /// Cells are kept for reuse: Fill hides them all, shows as many as it needs and copies the
    /// template only when they run out.
    /// </summary>
    readonly List<LevelEnemyItemScript> _cacheEnemyItems = [];
    readonly List<LevelEnemyItemScript> _cacheBossEnemyItems = [];
    Transform top = null!;
    TeamStage stage = null!;
    MainUI_AddResItem boostBar = null!;
    Transform content = null!;
    Toggle Toggle_Normal = null!;
    Toggle Toggle_Hard = null!;
    GameButton GameButton_Hard = null!;
    GameButton GameButton_Next = null!;
    ChapterInfo m_ChapterInfo = null!;
    /// <summary>
    /// The twin on show. Row reads through it, so it has to be switched before enemies and loot are
    /// drawn.
    /// </summary>
    LevelInfo m_CurLevelInfo = null!;
    LevelInfo? m_NomalLevelInfo;
    LevelInfo? m_HardLevelInfo;

    protected override bool IsFullScreen => true;

    static WorldMapModel Model => WorldMapModel.Instance;

    ConfLevelInfo Row => m_CurLevelInfo.ConfLevelInfo;

    bool IsThirdMap => m_ChapterInfo.MapId == (int)Season.S3;

    /// <summary>
    /// Without a hard twin the state is null, which matches neither value, so this is false.
    /// </summary>
    bool IsHardOpen => m_HardLevelInfo?.LevelState is LevelState.Unlock or LevelState.Pass;

    public static void Open(int levelId) => WindowManager.ShowWindow(WindowType.Window_LevelInfo, new Param { LevelId = levelId });

    public override void OnBack() => WindowMemoryManager.HideWindow(Id);

    /// <summary>A line for each effect that has words.</summary>
    public static string GetSkillTip(int skillId)
    {
        var impacts = ConfSkill.Get(skillId) is { } skill ? skill.impactFriend.Concat(skill.impactEnemy) : [];
        // The filter also drops effects without a row, which is why Line may take its argument as
        // not null.
        return string.Join('\n', impacts.Select(ConfImpact.Get).Where(static row => !string.IsNullOrEmpty(row?.impactDes)).Select(Line));

        // The value is the first entry of num, or the first of rate if num is empty or begins with
        // 0, and loses its sign: num [-30] puts 30 into the text. If both give 0, the text is used
        // without a value.
        static string Line(ConfImpact? impact) =>
            Math.Abs(impact!.num is [not 0 and var num, ..] ? num : impact.rate.FirstOrDefault()) is not 0 and var value
                ? TextOf(impact.impactDes, value)
                : TextOf(impact.impactDes);
    }

    /// <summary>The items that may fall; some of them if the level shows fewer.</summary>
    public static List<int> SampleLoot(ConfLevelInfo level)
    {
        // Joins the items of both drop tables; a missing row adds nothing, so an unknown drop
        // gives an empty list.
        List<int> candidates = ConfDrops.Get(level.dropID) is { } drop
            ? [.. ConfItemDrop.Get(drop.item1DropID)?.itemID ?? [], .. ConfItemDrop.Get(drop.item2DropID)?.itemID ?? []]
            : [];
        // Doubles go first, so that none takes up a second place. From 5, 3, 5, 9 with showNum 2,
        // a shuffle to 9, 3, 5 keeps 9 and 3, and the sorting shows them as 3, 9.
        return [.. MathUtil.randomize([.. candidates.Distinct()], isSeed: false).Take(level.showNum).Order()];
    }

    protected override void bindingData()
    {
        top = Bind<Transform>("Rect_Top");
        stage = Bind<TeamStage>("Rect_Top/Stage");
        boostBar = new(Bind<SceneObject>("Rect_Middle/Rect_Content/Rect_AddResItem"));
        content = Bind<Transform>("Rect_Middle/Rect_Content");
        Toggle_Normal = Bind<Toggle>("Rect_Middle/Rect_Menu/Content/Item1");
        Toggle_Hard = Bind<Toggle>("Rect_Middle/Rect_Menu/Content/Item2");
        top.BindButton("GameButton_Close", OnBack);
        top.BindButton("GameButton_Question", OnQuestionClick);
        top.BindButton("Rect_Skill/GameButton_Skill", OnSkillClick);
        Toggle_Normal.Transform.BindButton("Background", () => Choose(isHard: false));
        GameButton_Hard = Toggle_Hard.Transform.BindButton("Background", () => Choose(isHard: true));
        // A locked hard level still answers a tap: the disabled button explains what is missing.
        GameButton_Hard.onUnEnableClick.Add(OnUnHardClick);
        GameButton_Next = BindButton("GameButton_Next", OnNextClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // When initUI finds no level or no chapter it closes the window without setting
        // m_ChapterInfo, which the lines below read.
        if (!IsOpen)
            return;
        boostBar.Follow(WhileOpen, m_ChapterInfo.MapId > 0 ? m_ChapterInfo.MapId : MainUI_AddResItem.NoMap);
        foreach (var step in new[] { GuideId.Guide_290002, GuideId.Guide_330003, GuideId.Guide_370003, GuideId.Guide_1051008 })
            WhileOpen.GuideTarget(step, GameButton_Next);
        // The last argument is 1 only while the level is open but not yet won; a passed or locked
        // one sends 0.
        NotificationManager.Instance.Notify(ApplicationCMD.TriggerEvent, 2, Row.sn, m_CurLevelInfo.LevelState == LevelState.Unlock ? 1 : 0);
    }

    protected override void initUI()
    {
        if (Model.GetLevelInfo(DataAs<Param>().LevelId) is not { } level || Model.GetChapterInfo(level.ChapterId) is not { } chapter)
        {
            closeUI();
            return;
        }
        m_CurLevelInfo = level;
        m_ChapterInfo = chapter;
        // Both twins are found by the stage number, so it doesn't matter which of them the window
        // was opened with.
        var (normal, hard) = chapter.GetLavelInfos(level.Index);
        m_NomalLevelInfo = Model.GetLevelInfo(normal);
        // A hard level without a normal one counts as having no twin. So whenever m_HardLevelInfo
        // is set, m_NomalLevelInfo is too, and the code below relies on that.
        m_HardLevelInfo = m_NomalLevelInfo == null ? null : Model.GetLevelInfo(hard);
        // With twins the saved choice decides which one shows, not the id that was asked for, and
        // a locked hard level falls back to normal. Without twins the level asked for stays. This
        // comes before the drawing, which reads the level through Row.
        if (m_HardLevelInfo != null)
            SetMenuState(IsHardOpen && SettingsStore.GetInt(HardSetting) != 0);

        // Some chapters have the same text as number and name; it is then shown once.
        top.Bind<Text>("Text_ChapterNum").Content = chapter.NumName == chapter.Name ? "" : chapter.NumName;
        top.Bind<Text>("Text_ChapterName").Content = chapter.Name;
        top.Bind<Text>("Rect_Title/Text").SetI18N(Row.name);
        SetEpisode();
        SetSkill(Row.battleSkill);
        SetLevelState();
        SetEnemyItems();
        SetLoots();
    }

    void SetMenuState(bool isHard)
    {
        Toggle_Normal.IsOn = !isHard;
        Toggle_Hard.IsOn = isHard;
        m_CurLevelInfo = (isHard ? m_HardLevelInfo : m_NomalLevelInfo)!;
    }

    void SetEpisode()
    {
        var title = top.Bind<Text>("Text_EpisodeTitle");
        title.SceneObject.SetActive(m_CurLevelInfo.MapId is (int)Season.S2 or (int)Season.S3);
        title.SetI18N(IsThirdMap ? "season3_txt" : "season2_txt");
        title.TopColor = Color.Parse(IsThirdMap ? "#009ba1" : "#FFFF76");
        title.BottomColor = Color.Parse(IsThirdMap ? "#00ffde" : "#CF740A");
        title.OutlineColor = Color.Parse(IsThirdMap ? "#042f48FF" : "#321510FF");
    }

    void SetSkill(int skillId)
    {
        // An id below 1 means that the level has no special rule, and its button is hidden.
        top.Bind<SceneObject>("Rect_Skill").SetActive(skillId >= 1);
        if (ConfSkill.Get(skillId) is { } skill)
            top.Bind<Image>("Rect_Skill/GameButton_Skill/Icon").SetSprite(IconType.Buff, skill.icon);
    }

    void SetLevelState()
    {
        var hasTwin = m_HardLevelInfo != null;
        top.Bind<SceneObject>("GameButton_Question").SetActive(hasTwin);
        Bind<SceneObject>("Rect_Middle/Rect_Menu").SetActive(hasTwin);
        // Without the menu the content moves up by 122 into the free space.
        content.AnchoredPosition = new(0, hasTwin ? ContentBelowMenu : ContentWithoutMenu);
        top.Bind<Image>("Rect_Title/Image").Color = Color.Parse(
            (Season)m_CurLevelInfo.MapId switch
            {
                Season.S2 => "#FFA914FF",
                Season.S3 => "#00fcffFF",
                _ => hasTwin ? "#F751FEFF" : "#2D90FFFF",
            }
        );
        // Everything below reads both twins.
        if (!hasTwin)
            return;
        GameButton_Hard.SetButtonEnable(IsHardOpen);
        Toggle_Hard.Transform.Bind<SceneObject>("Lock").SetActive(!IsHardOpen);
        ShowCoins(Toggle_Normal.Transform, m_NomalLevelInfo!);
        ShowCoins(Toggle_Hard.Transform, m_HardLevelInfo!);
    }

    void ShowCoins(Transform choice, LevelInfo twin)
    {
        // Coins come all at once with the victory: a level worth 3 shows 0/3 until it is passed
        // and 3/3 afterwards.
        choice.Bind<Text>("Image_Coin/Text_Coin").Content = $"{(twin.LevelState == LevelState.Pass ? twin.Coin : 0)}/{twin.Coin}";
        if (ConfItem.Get(m_ChapterInfo.ConfChapterList.itemCoin) is { } coin)
            choice.Bind<Image>("Image_Coin/Icon").SetSprite(IconType.Item, coin.icon);
    }

    void SetEnemyItems()
    {
        stage.Show(Encounter.Of(Row));
        Fill(_cacheEnemyItems, content.Bind<SceneObject>("Rect_Enemys/EnemyItem"), Row.enemyList, isBoss: false);
        Fill(_cacheBossEnemyItems, content.Bind<SceneObject>("Rect_Enemys/EnemyBossItem"), Row.bossList, isBoss: true);
        // Both kinds share one row, and ordinary cells that are copied later would land behind the
        // bosses. Moving each boss to the end in turn keeps them last and in their own order.
        _cacheBossEnemyItems.ForEach(static boss => boss.Transform.SetAsLastSibling());

        // A few stand in the middle; a longer row begins with the first.
        var list = content.Bind<ScrollRect>("Rect_Enemys");
        // The row is laid out at once, because the comparison below needs the width with the cells
        // just filled in.
        list.Content!.GetComponent<SizeFitter>()!.Arrange();
        if (list.Content.Size.X > list.Transform.Size.X)
            list.HorizontalPosition = 0;

        void Fill(List<LevelEnemyItemScript> cells, SceneObject template, int[] monsters, bool isBoss)
        {
            // Hiding all of them first takes care of the surplus: after 5 monsters, a level with 3
            // leaves two cells hidden.
            cells.ForEach(static cell => cell.SceneObject.SetActive(false));
            // Ids without a row are dropped before the counting, so the indexes have no gaps and
            // one new cell at a time is enough.
            foreach (var (index, monster) in monsters.Select(ConfMonster.Get).OfType<ConfMonster>().Index())
            {
                if (index == cells.Count)
                    cells.Add(template.Copy(content.Bind<Transform>("Rect_Enemys/Content")).GetComponent<LevelEnemyItemScript>()!);
                cells[index].SetData(monster, isBoss);
            }
        }
    }

    void SetLoots()
    {
        var list = content.Bind<Transform>("Rect_Loot/Content");
        // Loot cells are not reused; the old ones have to be gone before the new sample is added
        // to the same parent.
        EngineUtil.ClearChildrenImmediate(list);
        foreach (var item in SampleLoot(Row))
            new LootUIItem(list, content.Bind<SceneObject>("Rect_Loot/LootItem")).FillData(item);
    }

    void Choose(bool isHard)
    {
        // A tap on the side already chosen does nothing; otherwise it would draw a new sample of
        // the loot.
        if (Toggle_Hard.IsOn == isHard)
            return;
        SettingsStore.SetInt(HardSetting, isHard ? 1 : 0);
        SetMenuState(isHard);
        SetEnemyItems();
        SetLoots();
    }

    void OnUnHardClick()
    {
        TipManager.ShowCommonTip(
            TextOf("hard_difficulty_unlock_title_001"),
            TextOf(IsThirdMap ? "hard_difficulty_unlock_desc_002" : "hard_difficulty_unlock_desc_001"),
            GameButton_Hard.Beside(new(0, -1))
        );
    }

    void OnQuestionClick() =>
        TipManager.ShowBigCommonTip(
            "ui_tips_title_StageDifficulty",
            IsThirdMap ? "ui_tips_content_StageDifficulty_003" : "ui_tips_content_StageDifficulty",
            new(208, 250)
        );

    void OnSkillClick()
    {
        TipManager.ShowCommonTip(
            TextOf("season2_special_stage_txt") + "\n",
            GetSkillTip(Row.battleSkill),
            top.Bind<Transform>("Rect_Skill/GameButton_Skill").Beside(new(0, -0.8f))
        );
    }

    void OnNextClick()
    {
        // The guide moves on before the team window opens.
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        var team = new Window_EditTeam.Param(
            OpenEditTeamType.FromBattleBefore,
            m_CurLevelInfo.Id,
            EditTeamNewModel.Instance.LastPveAttackTeamId
        );
        WindowMemoryManager.ShowWindow(Id, Data, WindowType.Window_EditTeam, team);
    }

    /// <summary>An item that may fall. A tap tells what it is.</summary>
    sealed class LootUIItem
    {
        readonly Transform cell;
        /// <summary>
        /// Read when the cell is tapped, not when the button is bound, so the constructor can bind
        /// it before FillData sets the item.
        /// </summary>
        int ItemId;

        public LootUIItem(Transform parent, SceneObject template)
        {
            cell = template.Copy(parent).Transform;
            cell.BindButton("GameButton_Bg", () => RewardTips.ShowItem(ItemId, 1, cell.Position, PageTipType.Common));
        }

        public void FillData(int itemId)
        {
            ItemId = itemId;
            var item = ConfItem.Get(itemId);
            // An item without a row leaves its cell hidden instead of showing an empty one.
            cell.SceneObject.SetActive(item != null);
            if (item == null)
                return;
            cell.Bind<Image>("Image_Icon").SetSprite(IconType.Item, item.icon);
            cell.Bind<StarRow>("Stars").Show(item.star);
        }
    }
}
