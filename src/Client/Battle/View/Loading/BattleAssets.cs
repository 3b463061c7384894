/*
 * Works out which files a battle needs and with how many copies its effect pools begin. The Read
 * methods start from the player's team and items, the level's monsters or a duel's opponents, and
 * pass their skills to addSkillEffect. That follows a skill through its impacts and bullets to its
 * effects, and AddEffect sorts these into particles, skeletons and sounds. GetNeedLoadAssetsItems
 * joins the result with the fixed lists, so the Read methods must have run before it.
 * BattlePreLoadRes later reads the same collections to make pools and to clean up.
 */
using BattleServerTeamData;

/// <summary>The names of all that one battle will show and play, worked out from its fighters, their skills and the items.</summary>
public class BattleAssets
{
    const int RevivalTalent = 1000;
    const int RevivalAnimation = 6;
    const int ListedWaves = 4;

    /// <summary>
    /// Loaded for every battle, whoever fights; BattlePreLoadRes also makes a pool for each name.
    /// </summary>
    public static readonly string[] resNameArrPartical =
    [
        "effect_battle_lightboom",
        .. OfEachElement("effect_battle_troops_"),
        "effect_battle_energypoint",
        "effect_battle_deathmonster",
        "effect_battle_deathboss",
        .. OfEachElement("effect_battle_crossboom_"),
        .. OfEachElement("effect_battle_lightbg_"),
        "effect_battle_energyfull",
        "effect_battle_energyfulling",
        .. OfEachElement("effect_battle_bossaura_"),
        "effect_battle_deathgather",
        "effect_battle_deathhero",
        .. OfEachElement("effect_battle_lightline_"),
        "effect_battle_hitready",
        "FX_failure_bg",
        "FX_victory",
        "FX_victory_bg",
        "FX_victory_he",
        "effect_battle_deathfog",
        "effect_battle_gold_nick",
        .. OfEachElement("effect_battle_overturn_"),
        .. OfEachElement("effect_battle_crossbg_"),
        "effect_battle_troops_empty",
        "effect_battle_red_nick",
        // The charge of a skill that has none of its own.
        .. OfEachElement("effect_gather_"),
    ];

    /// <summary>
    /// Kept apart from the other particles because they load as UI particles and their pools are
    /// made with isUI true.
    /// </summary>
    public static readonly string[] EndSigns = ["victory", "defail", "victory3"];

    public static readonly string[] resNameArrSkeleton = ["guangbiao", "victoryFigure", "defailFigure", "guangquan"];

    /// <summary>
    /// These stay out of SkillAudioDic, whose sounds are unloaded when the battle ends.
    /// </summary>
    static readonly string[] resNameAudio =
    [
        "wave_start",
        "wave_next",
        "wave_boss",
        "battle_victory",
        "battle_defeat",
        "match_denied",
        "select_enemy_target",
        "tap_empty",
        "match4_trigger",
        "match5_trigger",
        .. Enumerable.Range(1, 9).Select(static combo => $"combo{combo}"),
        "match4_appear",
        "match5_appear",
        "basic_hit_1",
        "basic_hit_2",
        "mana_received",
        "mana_full",
        "death_enemy",
        "death_boss_scream",
        "death_boss",
        "death_hero",
        "enemy_attack_1",
        "enemy_attack_2",
        "enemy_attack_3",
        "skill_special_button",
        "loot_dropped",
    ];

    /// <summary>Whatever is missing here would be unpacked in the middle of a frame.</summary>
    static readonly IconType[] iconSets =
    [
        IconType.TroopsIcon,
        IconType.Buff,
        IconType.BattleUI,
        IconType.BattleUIMatch,
        IconType.HeroIcon,
        IconType.HeroFrame,
        IconType.HeroSkillIcon,
        IconType.HeroTypeIcon,
        IconType.Talent,
        IconType.Item,
    ];

    /// <summary>
    /// Templates from which the screen and its many small views are copied.
    /// </summary>
    static readonly string[] otherResourceList =
    [
        "Battle/Screen_Battle",
        "Battle/BattleHero",
        "Battle/CommonAttackItem",
        "Battle/DamageUI",
        "Battle/EnemyItem",
        "Battle/DropItem",
        "Battle/MinionObj",
    ];

    /// <summary>The copies that each effect's pool begins with. A name that is collected again takes its latest count.</summary>
    public Dictionary<string, int> SkillParticalDic { get; } = [];

    /// <summary>
    /// Follows the same rule for counts as the particles.
    /// </summary>
    public Dictionary<string, int> SkillSkeletonDic { get; } = [];

    /// <summary>
    /// A set, because several skills may share a sound. BattlePreLoadRes.ClearResAll unloads what
    /// is in it.
    /// </summary>
    public HashSet<string> SkillAudioDic { get; } = [];

    /// <summary>The enemies' figures.</summary>
    public HashSet<string> BattleMonsterList { get; } = [];

    /// <summary>
    /// When null, the ground map's group stays in the list but is empty.
    /// </summary>
    public ConfBattleMap? Battlefield { get; init; }

    /// <summary>
    /// In a guide battle the fighters come from the level's tables instead of the player's team and
    /// the server's waves.
    /// </summary>
    static bool IsTutorial => GuideManager.Instance.IsLocalGuideBattle || GlobalConstants.isBeforLoadGuideBattle;

    /// <summary>The groups own their lists.</summary>
    public NeedLoadAssetsItem[] GetNeedLoadAssetsItems() =>
        [
            Group(AssetType.ParticleForBattle, [.. resNameArrPartical, .. SkillParticalDic.Keys]),
            Group(AssetType.ParticleForUI, [.. EndSigns]),
            Group(AssetType.Skeleton, [.. resNameArrSkeleton, .. BattleMonsterList, .. SkillSkeletonDic.Keys]),
            Group(AssetType.Sound, [.. resNameAudio, .. SkillAudioDic]),
            Group(AssetType.IconObjectDictionary, [.. iconSets.Select(static set => $"{set}")]),
            Group(AssetType.IconObjectDictionary, Battlefield == null ? [] : [Battlefield.groundMap]),
            Group(AssetType.GameUI, [.. otherResourceList]),
        ];

    /// <summary>
    /// Collects the effects of the player's side. levelId matters in a guide battle alone.
    /// </summary>
    public void ReadHeroRes(int teamId, int levelId)
    {
        // A guide level that lends heroes replaces the whole team, so the player's own heroes,
        // talents and items are skipped. If it lends none, the normal way below is taken.
        if (IsTutorial && ConfLevelInfo.Get(levelId) is { heroTeam.Length: > 0 } level)
        {
            foreach (var id in level.heroTeam)
            {
                if (ConfHero.Get(id) is { } lent)
                    addSkillEffect(lent.specialSkill);
                else
                    LogHub.Error($"英雄id:{id}不存在于hero.xlsx 英雄|Hero ");
            }
            return;
        }
        foreach (var hero in BattleTeamModel.Instance.HeroList(teamId))
        {
            addSkillEffect(hero.ConfHeroData.specialSkill);
            AddTalent(hero.TalentsList);
        }
        // An item without a row falls back to skill 0; addSkillEffect ignores an id that has no
        // row.
        foreach (var item in BattleTeamModel.Instance.ItemList())
            addSkillEffect(ConfItem.Get(item.sn)?.skill ?? 0);
    }

    public void ReadMonsterRes(int levelId)
    {
        // Null when the server has sent no start; the next line then reads no monsters.
        var sent = BattleServerModel.Instance.Start?.Waves.SelectMany(static wave => wave.monsters).Select(static monster => monster.sn);
        // Ids without a row in ConfMonster become null and are dropped by OfType.
        foreach (var monster in (IsTutorial ? TutorialMonsters(levelId) : sent ?? []).Select(ConfMonster.Get).OfType<ConfMonster>())
            AddEnemy(monster.model, monster.atkSkill, monster.specialSkill);
    }

    /// <summary>
    /// The opponent's heroes take the enemies' part, so their figures and attack skills are
    /// collected as a monster's are, and their talents besides. An unknown hero is skipped.
    /// </summary>
    public void ReadPvpEnemyRes(IEnumerable<DMatchHero> opponents)
    {
        foreach (var opponent in opponents)
        {
            if (ConfHero.Get(opponent.hero.confId) is not { } hero)
                continue;
            AddEnemy(hero.model, hero.atkSkill, hero.specialSkill);
            AddTalent(opponent.hero.talents);
        }
    }

    /// <summary>
    /// Collects everything one skill can show or play. An unknown id adds nothing, so callers
    /// needn't check theirs.
    /// </summary>
    public void addSkillEffect(int skillId)
    {
        if (ConfSkill.Get(skillId) is not { } skill)
            return;
        // The gather effects are single ids, the others lists. An id without a row ends as null,
        // which AddEffect passes over.
        int[] effects = [.. skill.screenEffect, .. skill.screenEffect2, .. skill.screenEffect3, skill.gatherEffect, skill.gatherEffectCard];
        foreach (var effect in effects)
            AddEffect(ConfEffect.Get(effect), 1);
        foreach (var impact in ConfImpact.All([.. skill.impactEnemy, .. skill.impactFriend]))
        {
            foreach (var effect in impact.hitEffect)
                AddEffect(ConfEffect.Get(effect), 1);
            // Bullets need more copies, as many can fly at once: an impact with 3 waves asks for
            // 9, one with a single wave for 1.
            foreach (var bullet in impact.bulletID.Select(ConfBullet.Get).OfType<ConfBullet>())
                AddEffect(ConfEffect.Get(bullet.effect), impact.waveNum * impact.waveNum);
        }
    }

    /// <summary>
    /// One name for each of the five elements: "effect_gather_" gives effect_gather_1 to
    /// effect_gather_5.
    /// </summary>
    static IEnumerable<string> OfEachElement(string prefix) => Enumerable.Range(1, 5).Select(element => $"{prefix}{element}");

    static NeedLoadAssetsItem Group(AssetType type, List<string> names) => new() { AssetType = type, FileNames = names };

    static IEnumerable<int> TutorialMonsters(int levelId)
    {
        if (ConfLevelData.Get(levelId) is not { } level)
            return [];
        int[][] lists = [level.enemyList1, level.enemyList2, level.enemyList3, level.enemyList4];
        // A closing list counts as one of the battles. With battleNum 3 and a closing list, two
        // numbered lists are taken and the closing one follows; without it, three are taken. There
        // are four numbered lists, hence the cap.
        var listed = level.enemyListEnd.Length > 0 ? level.battleNum - 1 : level.battleNum;
        return lists.Take(Math.Min(listed, ListedWaves)).SelectMany(static list => list).Concat(level.enemyListEnd);
    }

    void AddEnemy(string model, int atkSkill, int specialSkill)
    {
        addSkillEffect(atkSkill);
        addSkillEffect(specialSkill);
        BattleMonsterList.Add(model);
    }

    /// <summary>
    /// Talents can grant a skill, which brings its own effects and an animation. Zero or less means
    /// that they grant none.
    /// </summary>
    void AddTalent(List<int> talents)
    {
        TalentModel.Instance.GetTalentAddition(talents, out var skill, out _);
        if (skill <= 0)
            return;
        addSkillEffect(skill);
        // The animation's number is the distance from 1000, so skill 1003 plays animation 3. Skill
        // 1000 itself would give 0 and is mapped to 6.
        SkillParticalDic[$"effect_talentAnimation{(skill == RevivalTalent ? RevivalAnimation : skill - RevivalTalent)}"] = 1;
    }

    /// <summary>
    /// Files an effect's sound and its picture separately, so one that lacks either still adds the
    /// other.
    /// </summary>
    void AddEffect(ConfEffect? effect, int count)
    {
        if (effect == null)
            return;
        // A positive id without a row is logged as an error; zero or less counts as no sound and
        // passes silently.
        if (ConfAudio.Get(effect.audioId) is { } sound)
            SkillAudioDic.Add(sound.fileName);
        else if (effect.audioId > 0)
            LogHub.Error("ConfAudio is null Id=" + effect.audioId);
        if (effect.effectStart == "")
            return;
        // An effect of any other type adds no picture.
        if (effect.effectType == BattleConstants.BattleEffectPar)
            SkillParticalDic[effect.effectStart] = count;
        else if (effect.effectType == BattleConstants.BattleEffectSkeleton)
            SkillSkeletonDic[effect.effectStart] = count;
    }
}
