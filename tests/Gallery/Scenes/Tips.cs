/*
 * Opens the game's tips from a table that maps a name to an action taking a place. Build first
 * sets the language and fills the models that the tips draw on. Then it either opens the tip named
 * by the first argument or lays out a label for each entry, which opens its tip where the label
 * stands. Places are counted from the middle, and InScene converts them for the tips that want
 * world coordinates.
 */
using System.Globalization;
using System.Numerics;
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The tips; a click on a name opens one there. "Tips monster" shows one alone, "Tips monster German" in another language, and
/// "Tips monster German 540 960" at that place, counted from the middle.
/// </summary>
sealed class Tips : GalleryScene
{
    /// <summary>
    /// Keys into the configuration. Hero, Titan, Pool and Cell are looked up with "!", so a key
    /// without a row throws. Build itself reads Cell, so that one is needed for every tip.
    /// </summary>
    const int Hero = 4101;
    const int Titan = 9401;
    const int Item = 601;
    const int Pool = 30001;
    const int Cell = 1061;
    const int Portrait = 202;

    /// <summary>
    /// An entry here is at once a valid argument and a label in the overview. The actions run when
    /// a tip is opened, after Build has set language and models, so texts must be fetched inside
    /// them. Some tips take the place as it is and others through InScene; a new entry has to match
    /// its tip.
    /// </summary>
    static readonly Dictionary<string, Action<Vector2>> all = new()
    {
        ["item"] = static at => TipManager.ShowItemTip(null, InScene(at), Item, false, PageTipType.Common),
        ["common"] = static at => TipManager.ShowCommonTip(TextOf("ui_tips_title_Gems"), TextOf("ui_tips_content_Gems"), InScene(at)),
        ["big-common"] = static at => TipManager.ShowBigCommonTip("ui_tips_title_TeamCost", "ui_tips_content_TeamCost", at),
        ["family"] = static at => TipManager.ShowFamilyTip("class_vanguard", "class_vanguard_text", at),
        ["bottom"] = static at => TipManager.ShowBottomAnchorTip("ui_tips_title_class_level", "ui_tips_content_class_level", InScene(at)),
        ["drops"] = static at =>
            TipManager.ShowDropProbabilityTip(
                TextOf("summon_probability_tips_title_001"),
                TextOf("item_text_5001"),
                Odds(),
                InScene(at),
                1
            ),
        ["small-skill"] = static at =>
            TipManager.ShowSmallSkillTip(TextOf(HeroSkill.name), ImpactsOf(HeroSkill), 3, at, new Tree().HeroData),
        ["big-skill"] = static at =>
            TipManager.ShowBigSkillTip(TextOf(TitanSkill.name).ToUpperInvariant(), ImpactsOf(TitanSkill), 1, at, true, null),
        ["monster"] = static at => TipManager.ShowMonsterSkill(Monster, TitanSkill, InScene(at)),
        ["alliance"] = static at =>
            TipManager.ShowAllianceTip(
                TextOf("alliance_tips_title_001"),
                TextOf("alliance_score_tips_desc_artifact_001", 5120, 860, 1430),
                InScene(at)
            ),
        ["alliance-chat"] = static at => TipManager.ShowAllianceChatSetTip(InScene(at)),
        ["war-menu"] = static at =>
            TipManager.ShowAllianceWarMenuTips(
                InScene(at),
                TipManager.HideAllianceWarTips,
                TipManager.HideAllianceWarTips,
                TipManager.HideAllianceWarTips
            ),
        ["chat-settings"] = static at => TipManager.ShowChatSetTip(InScene(at)),
        ["chat-line"] = static at => TipManager.ShowChatTip(InScene(at), new() { uidInfo = new() { name = "Rowan" } }),
        ["emoji"] = static _ => TipManager.ShowChatEmoji(),
        ["portrait"] = static at => TipManager.HeadItemTips(Portrait, InScene(at)),
        ["blessings"] = static at => TipManager.ShowBTBlessTip(TextOf("your_blessings_tips_title"), InScene(at)),
        ["quest-menu"] = static at => TipManager.ShowQuestMenuTips(InScene(at), TipManager.HideQuestMenuTips, TipManager.HideQuestMenuTips),
        ["summon"] = static at =>
            TipManager.ShowSummonTip(TextOf(ConfSummonGroups.Get(Pool)!.rateTipsTitle), Odds(), "", "", "", "", InScene(at), 1),
        ["mission-box"] = static at => TipManager.ShowMissionBoxTip(TextOf("mission_text_talents", 3), InScene(at), null, 0.5f, 120),
        ["talent"] = static at => ShowTalent(at, isLearned: false, isReached: true),
        ["talent-locked"] = static at => ShowTalent(at, isLearned: false, isReached: false),
        ["talent-learned"] = static at => ShowTalent(at, isLearned: true, isReached: true),
        ["talent-items"] = static at => TipManager.ShowTalentItemTip(InScene(at)),
    };

    static ConfMonster Monster => ConfMonster.Get(Titan)!;

    static ConfSkill TitanSkill => ConfSkill.Get(Monster.specialSkill)!;

    static ConfSkill HeroSkill => ConfSkill.Get(ConfHero.Get(Hero)!.specialSkill)!;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        ConfFact.Register();
        // Set before any text is fetched. Without a second argument this is null.
        PlayerModel.Instance.LanguageSetting = Arguments.ElementAtOrDefault(1);
        PlayerModel.Instance.Gem = 1265;
        PlayerModel.Instance.Food = 9000;
        PlayerModel.Instance.Mineral = 800;
        // Floors may offer the same buff, so Distinct keeps one of each.
        BabylonTowerModel.Instance.curBuffList = [.. ConfActiveInfo.array.SelectMany(static floor => floor.choseBuff).Distinct()];
        var emblems = new ItemData();
        // Puts 14 of the item that the talent cell asks for into the bag. It has to run before
        // ConfItem is read in the next line.
        emblems.InitDataBySn(ConfTalentGrid.Get(Cell)!.reqItemId, 14);
        ItemModel.Instance.Load([emblems.ConfItem!.sn], [emblems]);
        // An unknown name falls through to the labels, still in the language given behind it.
        if (Arguments is [var name, ..] && all.TryGetValue(name, out var open))
        {
            open(
                Arguments is [_, _, var x, var y]
                    ? new(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
                    : default
            );
            return;
        }
        foreach (var (i, (title, show)) in all.Index())
        {
            // Three labels to a row: i = 4 stands at 540, 280, and the 24 entries fill eight rows
            // down to 1600.
            var label = Add<Text>(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 140 + i % 3 * 400, 60 + i / 3 * 220, 280, 90);
            label.Content = title;
            label
                .SceneObject.AddComponent<GameButton>()
                .onEnableClick.Add(() => show(new(label.Transform.LocalPosition.X, label.Transform.LocalPosition.Y)));
        }
    }

    static void ShowTalent(Vector2 at, bool isLearned, bool isReached) =>
        TipManager.ShowTalentInfoTip(InScene(at), ConfTalentGrid.Get(Cell)!, new Tree(), isLearned, false, isReached);

    /// <summary>
    /// The description is a pattern, and the values are spread out as its separate arguments.
    /// </summary>
    static string Odds() => TextOf(ConfSummonGroups.Get(Pool)!.rateTipsDesc, [.. ConfSummonGroups.Get(Pool)!.rateTipsValue]);

    /// <summary>
    /// Impacts on enemies come first, then those on friends.
    /// </summary>
    static List<int> ImpactsOf(ConfSkill skill) => [.. skill.impactEnemy, .. skill.impactFriend];

    /// <summary>
    /// Treats the place as a point on the tip layer at depth 0 and keeps X and Y of its world
    /// position.
    /// </summary>
    static Vector2 InScene(Vector2 at) => LayerManager.GetLayerContainer(LayerType.TipLayer)!.ToWorld(new(at, 0)).AsVector4().AsVector2();

    static string TextOf(string key, params object[] args) => LanguageManager.Instance.GetLanguageText(key, args);

    /// <summary>
    /// Stands behind the talent and small-skill tips with a hero at fixed levels. The property
    /// initializer runs before the constructor body, so HeroData exists when InitData is called.
    /// </summary>
    sealed class Tree : ITalentTree
    {
        public Tree() =>
            HeroData.InitData(
                new DHero
                {
                    confId = Hero,
                    rank = 3,
                    level = 12,
                    skillLevel = 3,
                }
            );

        public HeroData HeroData { get; } = new();

        /// <summary>
        /// Required by the interface; selecting a talent in the tip changes nothing here.
        /// </summary>
        public void SelectTalentItem(int sn, bool isSelect) { }
    }
}
