/// <summary>The steps, places and things of the tutorial that features know by name.</summary>
public static partial class GuideId
{
    /// <summary>
    /// The numbers in this class are compile-time constants: an assembly built against them keeps
    /// the old value until it is built again.
    /// </summary>
    public const int GuideStartId = 10000;
    /// <summary>
    /// GuideManager.IsForceGuide doesn't test this start. It takes any Id from 1 up to
    /// LastForceEndId, so step 20001 counts as the first tutorial too.
    /// </summary>
    public const int ForceGuideStartId = 100001;
    /// <summary>
    /// Inclusive end of the steps that IsForceGuide accepts and that are played on local data. Step
    /// 999999 is still local; 1000000 is a guide but neither forced nor IsAccwiz, which begins
    /// above it.
    /// </summary>
    public const int LastForceEndId = 999999;
    /// <summary>
    /// First chapter step and, at the same time, the exclusive end of IsAccwiz: 9999999 is a
    /// feature's guide, 10000000 a chapter's.
    /// </summary>
    public const int ChapterGuideStartId = 10_000_000;
    /// <summary>
    /// Exclusive: 20000000 itself is no chapter step. From here up to FunctionOpenGuideStartId an
    /// Id still makes IsGuide true but matches none of the narrower kinds.
    /// </summary>
    public const int ChapterGuideEndId = 20_000_000;
    /// <summary>
    /// Inclusive start for IsFunctionOpenGuide.
    /// </summary>
    public const int FunctionOpenGuideStartId = 30_000_000;
    /// <summary>
    /// Exclusive end for IsFunctionOpenGuide, so 39999999 is the last Id it accepts.
    /// </summary>
    public const int FunctionOpenGuideEndId = 40_000_000;

    // Plots of the home
    public const int Guide_Grid1004 = 1004;
    /// <summary>
    /// Plot, level and table numbers lie in the same range as steps of the first tutorial, and all
    /// are plain ints. The compiler won't notice one used as a step, and GuideManager.Id would take
    /// it for a forced guide.
    /// </summary>
    public const int Guide_Grid1006 = 1006;
    public const int Guide_Grid1007 = 1007;
    public const int Guide_Grid1008 = 1008;
    public const int Guide_Grid1012 = 1012;
    public const int Guide_Special_1401 = 1401;

    // Levels
    public const int Guide_BattleLevelInfo1 = 101;
    public const int Guide_BattleLevelInfo2 = 102;
    public const int Guide_BattleLevelInfo3 = 103;
    public const int Guide_BattleLevelInfo4 = 104;
    public const int Guide_ChapterLevelInfo1 = 10101;
    public const int Guide_ChapterLevelInfo2 = 10102;
    public const int Guide_ChapterLevelInfo3 = 10103;
    public const int Guide_ChapterLevelInfo4 = 10104;
    public const int Guide_ChapterLevelInfo5 = 10105;
    /// <summary>
    /// The value follows the name's suffix: 2_1 is 10201 and 2_3 is 10203, while the names without
    /// an underscore run from 10101 to 10105.
    /// </summary>
    public const int Guide_ChapterLevelInfo2_1 = 10201;
    public const int Guide_ChapterLevelInfo2_3 = 10203;

    // Rows of other tables
    public const int Guide_BattleItemId = 601;
    public const int Guide_MissionSn = 21601;
    public const int Guide_Troop1 = 2;
    /// <summary>
    /// Compared with ConfTroops.sn, not with a troop's ID: the troop picker puts this row first
    /// while its tutorial runs.
    /// </summary>
    public const int Guide_Troop2 = 22101;

    // Steps that show a part of the HUD
    public const int Guide_TOPUI = 100314;
    /// <summary>
    /// These HUD steps all lie below LastForceEndId, so they run while IsForceGuide holds and
    /// features use local data.
    /// </summary>
    public const int Guide_SUMMONUI = 100410;
    public const int Guide_SchoolOld = 100411;
    public const int Guide_BOTTOMUI = 100905;
    /// <summary>
    /// Same step as Guide_BOTTOMUI, so the two can't both be case labels in one switch, and a
    /// change to one value parts them.
    /// </summary>
    public const int Guide_BOTTOMUI_Hero = 100905;
    public const int Guide_BOTTOMUI_WorldMap = 101100;

    // Steps of the first tutorial
    public const int Guide_20001 = 20001;
    /// <summary>
    /// IsForceGuide holds for each step of this group, since even the highest, 310001, is below
    /// LastForceEndId. A number above that end would make features send real requests during the
    /// step.
    /// </summary>
    public const int Guide_20006 = 20006;
    public const int Guide_20007 = 20007;
    public const int Guide_30001 = 30001;
    public const int Guide_30002 = 30002;
    public const int Guide_40001 = 40001;
    public const int Guide_60001 = 60001;
    public const int Guide_60007 = 60007;
    public const int Guide_70002 = 70002;
    public const int Guide_100003 = 100003;
    public const int Guide_100004 = 100004;
    public const int Guide_100005 = 100005;
    public const int Guide_100021 = 100021;
    public const int Guide_120002 = 120002;
    public const int Guide_120003 = 120003;
    public const int Guide_120004 = 120004;
    public const int Guide_120005 = 120005;
    public const int Guide_160003 = 160003;
    public const int Guide_160004 = 160004;
    public const int Guide_160005 = 160005;
    public const int Guide_180001 = 180001;
    public const int Guide_200010 = 200010;
    public const int Guide_210002 = 210002;
    public const int Guide_220002 = 220002;
    public const int Guide_220003 = 220003;
    public const int Guide_220004 = 220004;
    public const int Guide_220005 = 220005;
    public const int Guide_220006 = 220006;
    public const int Guide_220012 = 220012;
    public const int Guide_230001 = 230001;
    public const int Guide_250001 = 250001;
    public const int Guide_250004 = 250004;
    public const int Guide_290001 = 290001;
    public const int Guide_290002 = 290002;
    public const int Guide_290003 = 290003;
    public const int Guide_290004 = 290004;
    public const int Guide_290005 = 290005;
    public const int Guide_290006 = 290006;
    public const int Guide_300001 = 300001;
    public const int Guide_300005 = 300005;
    public const int Guide_310001 = 310001;

    // Steps of the features' own guides
    public const int Guide_1020001 = 1020001;
    /// <summary>
    /// The item window removes the target with this id when its opening ends.
    /// </summary>
    public const int Guide_1020002 = 1020002;
    /// <summary>
    /// Also a target id: the item window offers its close button under it while open.
    /// </summary>
    public const int Guide_1020003 = 1020003;
    public const int Guide_1020004 = 1020004;
    public const int Guide_1030001 = 1030001;
    public const int Guide_1051001 = 1051001;
    public const int Guide_1051002 = 1051002;
    public const int Guide_1051003 = 1051003;
    public const int Guide_1051004 = 1051004;
    public const int Guide_1051005 = 1051005;
    public const int Guide_1051006 = 1051006;
    public const int Guide_1051007 = 1051007;
    public const int Guide_1051008 = 1051008;
    public const int Guide_1052001 = 1052001;
    /// <summary>
    /// The troop picker removes the target with this id when it closes.
    /// </summary>
    public const int Guide_1052002 = 1052002;
    /// <summary>
    /// Also a target id: the troop picker offers its ok button under it while open.
    /// </summary>
    public const int Guide_1052004 = 1052004;
    public const int Guide_1052005 = 1052005;
    public const int Guide_1060001 = 1060001;
    public const int Guide_1060002 = 1060002;
    public const int Guide_1060004 = 1060004;
    public const int Guide_1070001 = 1070001;
    public const int Guide_1070002 = 1070002;
    public const int Guide_1070003 = 1070003;
    public const int Guide_1080001 = 1080001;
    public const int Guide_1080002 = 1080002;
    public const int Guide_1090005 = 1090005;
    public const int Guide_1110001 = 1110001;
    public const int Guide_1110002 = 1110002;
    public const int Guide_1110003 = 1110003;
    public const int Guide_1110004 = 1110004;
    public const int Guide_1110005 = 1110005;
    public const int Guide_1110006 = 1110006;
    public const int Guide_1120001 = 1120001;
    public const int Guide_1120002 = 1120002;
    public const int Guide_1120003 = 1120003;
    public const int Guide_1120004 = 1120004;
    public const int Guide_1130001 = 1130001;
    public const int Guide_1140001 = 1140001;
    public const int Guide_1150001 = 1150001;
    public const int Guide_1160001 = 1160001;
    public const int Guide_1160002 = 1160002;
    public const int Guide_1170001 = 1170001;
    /// <summary>
    /// Still within IsAccwiz, like the whole group, because that kind reaches up to
    /// ChapterGuideStartId.
    /// </summary>
    public const int Guide_2000001 = 2000001;
    public const int Guide_2000011 = 2000011;
    public const int Guide_2000031 = 2000031;
    public const int Guide_2000041 = 2000041;
    public const int Guide_2000051 = 2000051;
    public const int Guide_2000052 = 2000052;

    /// <summary>The hero whose card the battle offers as a target. Like the others it is a row of the hero table; 0 is nobody.</summary>
    public static int Guide_Hero0 { get; set; }

    /// <summary>The hero whose slot the team editor offers as a target.</summary>
    public static int Guide_Hero1 { get; set; }

    /// <summary>The hero whom the hero lists put first while a guide runs.</summary>
    public static int Guide_Hero2 { get; set; } = 1101;

    /// <summary>The heroes whom the level-up puts first while a guide runs.</summary>
    public static List<int> Guide_HeroList { get; set; } = [];

    /// <summary>
    /// Ignores the id and answers true, as IsRaycast does, so no step is told apart here.
    /// </summary>
    public static bool IsShowArrow(int id) => true;

    /// <summary>Whether the step's target takes clicks.</summary>
    public static bool IsRaycast(int id) => true;
}
