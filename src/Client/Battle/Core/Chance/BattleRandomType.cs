/// <summary>The reasons for which a battle draws from its random stream. The detail log names them by number.</summary>
public class BattleRandomType
{
    /// <summary>
    /// The labels are paired with the caller's values by position: x 3 and y 5 give "1:初始化宝石 [x=3
    /// ,y=5]". Reordering labels here without reordering the values at the draw would mislabel
    /// them.
    /// </summary>
    public static readonly BattleRandomClass INIT_JEWEL = new(1, "初始化宝石", "x", "y");
    public static readonly BattleRandomClass MOVE_TO_LAST = new(2, "移动到队列尾, 并刷新消除块", "x", "y");
    public static readonly BattleRandomClass SELECT_TARGET = new(3, "选择目标", "targetType", "allTargetSize", "isTargetNull");
    public static readonly BattleRandomClass SELECT_FRIENDS = new(4, "选择友方", "targetType", "allTargetSize", "isMineNull", "onlyDead");
    /// <summary>
    /// Shared by both seeded helpers of MathUtil. Shuffling 4 elements takes four draws with the
    /// bounds 4, 3, 2 and 1, while RandomInt draws again whenever a number repeats, so its count of
    /// draws varies.
    /// </summary>
    public static readonly BattleRandomClass RANDOMIZE = new(5, "随机数组打乱", "indexA", "arrSize");
    public static readonly BattleRandomClass CHECK_DIE2 = new(6, "检测是否卡死", "i");
    /// <summary>
    /// Pairing stops at the shorter of labels and values: a value beyond these two labels would not
    /// be printed, and a missing one leaves its label out.
    /// </summary>
    public static readonly BattleRandomClass CHECK_DIE2_CONTAIN = new(7, "检测是否卡死包含", "i", "index");
    /// <summary>
    /// A label may occur twice because labels are a list, not keys of a dictionary. The first
    /// position belongs to monsterSn, the second to targetEnemy.
    /// </summary>
    public static readonly BattleRandomClass IS_SUCCESS_SKILL_EFFECT_ENEMY_ITEM = new(
        8,
        "是否成功, 使用道具对敌人释放技能",
        "monsterSn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position"
    );
    public static readonly BattleRandomClass IS_SUCCESS_SKILL_EFFECT_FRIEND_ITEM = new(
        9,
        "是否成功, 使用道具对自己释放技能",
        "monsterSn",
        "position",
        "skillSn",
        "impactFriend",
        "targetFriend",
        "position"
    );
    /// <summary>
    /// The labels of 8 with sn in place of monsterSn, and isMonster added at the end, where it
    /// shifts none of the values before it.
    /// </summary>
    public static readonly BattleRandomClass IS_SUCCESS_SKILL_EFFECT_ENEMY = new(
        10,
        "是否成功, 对敌人释放技能",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position",
        "isMonster"
    );
    public static readonly BattleRandomClass IS_SUCCESS_SKILL_EFFECT_FRIEND = new(
        11,
        "是否成功, 对自己释放技能",
        "sn",
        "position",
        "skillSn",
        "impactFriend",
        "targetFriend",
        "position",
        "isMonseter"
    );
    public static readonly BattleRandomClass IS_HIT_SKILL_EFFECT_ENEMY = new(
        12,
        "是否命中, 对敌人释放技能",
        "monsterSn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position",
        "isMonster",
        "hit"
    );
    /// <summary>
    /// Has the same seven labels as 22, so only the number and the text tell a tile's hit check
    /// from a normal attack's.
    /// </summary>
    public static readonly BattleRandomClass IS_HIT_GRID = new(
        13,
        "是否命中, 地块撞击",
        "type",
        "x",
        "y",
        "monsterSn",
        "position",
        "totalHit",
        "amount"
    );
    /// <summary>
    /// Nine values: the first position goes with monsterSn, the second with heroSn, and atk and def
    /// close the list.
    /// </summary>
    public static readonly BattleRandomClass GRID_ATTACK = new(
        14,
        "地块撞击伤害",
        "type",
        "x",
        "y",
        "monsterSn",
        "position",
        "heroSn",
        "position",
        "atk",
        "def"
    );
    /// <summary>
    /// Same labels as 10, but a number of its own, so the log keeps the damage draw apart from the
    /// success draw of a skill.
    /// </summary>
    public static readonly BattleRandomClass SKILL_HURT_TARGET = new(
        15,
        "技能对敌方伤害",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position",
        "isMonster"
    );
    public static readonly BattleRandomClass SKILL_HURT_FRIEND = new(
        16,
        "技能对己方伤害",
        "sn",
        "position",
        "skillSn",
        "impactFriend",
        "targetFriend",
        "position",
        "isMonseter"
    );
    /// <summary>
    /// Text and labels speak of a blow against the enemy side, whatever the field's name says. The
    /// log shows the text and the number, not the field's name.
    /// </summary>
    public static readonly BattleRandomClass COMMON_SKILL_HURT_FRIEND = new(
        17,
        "普通攻击技能对敌方伤害",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position"
    );
    public static readonly BattleRandomClass RANDOM_WEAKPOINT = new(
        18,
        "随机弱点",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position"
    );
    public static readonly BattleRandomClass RANDOM_COMBO = new(
        19,
        "combo随机控制",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position"
    );
    /// <summary>
    /// Shares its six labels with 17, 18 and 19; the number and the text alone separate them.
    /// </summary>
    public static readonly BattleRandomClass RANDOM_COMBO_MATCH = new(
        20,
        "combo随机控制生成炸弹",
        "sn",
        "position",
        "skillSn",
        "impactEnemy",
        "targetEnemy",
        "position"
    );
    public static readonly BattleRandomClass RANDOM_HIT = new(21, "Impact技能随机追击目标", "sn");
    public static readonly BattleRandomClass IS_HIT_COMMONATTACK = new(
        22,
        "是否命中, 普通攻击",
        "type",
        "x",
        "y",
        "monsterSn",
        "position",
        "totalHit",
        "amount"
    );
    public static readonly BattleRandomClass TALENT_HIT = new(
        23,
        "是否触发天赋技能",
        "sn",
        "position",
        "isMonster",
        "talentSkillId",
        "talentSkillLv"
    );
    /// <summary>
    /// Both this and 12 end in hit, but here the text asks whether the skill was dodged, so read a
    /// result together with its reason.
    /// </summary>
    public static readonly BattleRandomClass IS_DODGE_SKILL_ENEMY = new(
        24,
        "是否闪避技能",
        "attackSn",
        "position",
        "skillSn",
        "targetSn",
        "position",
        "isMonster",
        "hit"
    );
    public static readonly BattleRandomClass EQUIPMENT_HIT = new(25, "是否触发神器技能", "sn", "position", "isMonster", "equipmentSkillId");
    public static readonly BattleRandomClass UNHURT_BUFF_HIT = new(
        26,
        "是否触107免伤技能",
        "sn",
        "position",
        "isMonster",
        "equipmentSkillId"
    );
    /// <summary>
    /// With no labels, a draw that passes no values gives an empty text, and one that does gives
    /// only empty brackets after the name.
    /// </summary>
    public static readonly BattleRandomClass CHANGE_MATCHITEM_COLOR = new(27, "随机变换消除快颜色");
    public static readonly BattleRandomClass SKILL_RANDOM_IMPACT = new(28, "技能三选一技能");
    public static readonly BattleRandomClass RANGER_HIT = new(29, "是否触发游侠技能", "sn", "position", "isMonster", "SkillId");
    public static readonly BattleRandomClass RANDOM_CLEAR_BUFF = new(30, "随机清除单个buff", "sn", "SkillId");
    public static readonly BattleRandomClass RANDOM_USE_MANASKILL = new(31, "随机使用manalevel技能", "sn");
    /// <summary>
    /// The label is printed as it stands; it means the sn of the one who was hit.
    /// </summary>
    public static readonly BattleRandomClass RANDOM_BEBOUND = new(32, "随机出发反弹", "被击者sn");
    public static readonly BattleRandomClass RANGER_TROOP_HIT = new(33, "是否触发士兵游侠技能", "sn", "position", "isMonster");
    public static readonly BattleRandomClass RANDOM_SUMMON_MINION = new(34, "随机召唤傀儡", "minePos", "targetPos");
    /// <summary>
    /// The battle's result log stores the number without the name, next to the seed and the draw's
    /// count. A new reason therefore needs an unused number, and renumbering would change what
    /// stored entries mean.
    /// </summary>
    public static readonly BattleRandomClass RANDOM_STEAL_BUFF = new(35, "随机偷取一个buff", "minePos", "targetPos");
}
