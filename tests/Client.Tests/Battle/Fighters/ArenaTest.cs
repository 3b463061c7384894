using BattleServerTeamData;
using msg;
using static ImpactType;

/// <summary>
/// A battle at the player's first turn: five heroes against five monsters, one of each element on either side, all with round values.
/// The rows that a test needs are its own, so that tuning the game's tables can't break it.
/// </summary>
public abstract class ArenaTest : ShippedContentTest
{
    protected const int Hp = 1000;
    protected const int Attack = 1000;
    protected const int Defence = 500;
    protected const int Bar = 100;

    const int FirstKey = 900_000_000;

    int lastKey = FirstKey;

    protected ArenaTest() => Open();

    protected static BattleModel Model => CurrentBattle.Model;

    /// <summary>Red, green, blue, purple and gold.</summary>
    protected static BattleHeroData[] Heroes => [.. Model.GetAllHerosData_Unnull()];

    protected static BattleEnemy[] Enemies => [.. Model.getAllEnemies()];

    protected static BattleHeroData Hero => Heroes[0];

    protected static BattleEnemy Enemy => Enemies[0];

    protected static List<DBattleResultLog> Log => BattleServerModel.Instance.battleResultLogList;

    /// <summary>The reasons of the draws since the last <see cref="Reseed"/>.</summary>
    protected static int[] Draws => [.. Entries(BattleLogType.Random).Select(static entry => entry[0])];

    protected static int[][] Entries(int type) =>
        [.. Log.Where(entry => entry.logType == type).Select(static entry => entry.@params.ToArray())];

    protected static int[] TypesOn(BattleHuman fighter) => [.. fighter.buffs.Select(static buff => buff.conf.type)];

    protected static long[] HpOf(IEnumerable<BattleHuman> fighters) => [.. fighters.Select(static fighter => fighter.hp)];

    /// <summary>Begins the stream and the log anew.</summary>
    protected static void Reseed(int seed = 1)
    {
        RandomBattle.InitRandomSeed(seed);
        Log.Clear();
    }

    /// <summary>Lets everything that waits happen.</summary>
    protected static void Settle()
    {
        while (CurrentBattle.Scheduler.AdvanceToNext()) { }
    }

    protected static void Pass(float seconds) => CurrentBattle.Scheduler.Advance(seconds);

    /// <summary>The ends of both sides' turns, as far as buffs go.</summary>
    protected static void PassRound()
    {
        foreach (var enemiesTurn in new[] { false, true })
        {
            var side = Sides.Living(enemiesTurn);
            side.ForEach(static fighter => fighter.CountBuffEffect());
            BattleManager.Instance.RefreshHumanBuff(enemiesTurn);
            side.ForEach(fighter => fighter.CountBuff_Later(enemiesTurn));
        }
    }

    protected static BattleBuff Give(BattleHuman holder, ConfImpact row, BattleHuman? caster = null, int level = 1)
    {
        var buff = new BattleBuff(row, level, caster, holder, 0);
        holder.addBuff(buff);
        return buff;
    }

    /// <summary>Only the rules of a cast.</summary>
    protected static HeroBattleSkill Resolve(
        BattleHuman caster,
        ConfSkill skill,
        BattleHuman? target = null,
        bool common = false,
        Action? done = null,
        int level = 1
    ) => HeroBattleSkill.GetOne().InitData(Model, skill, caster, level, done, common).doEffect(target);

    /// <summary>A cast, shown to its end.</summary>
    protected static void Cast(BattleHuman caster, ConfSkill skill, BattleHuman? target = null, bool common = false)
    {
        Resolve(caster, skill, target, common).playEffect();
        Settle();
    }

    /// <summary>Begins a new battle, for which a test may change the monsters' rows and who takes part.</summary>
    protected void Open(Action<ConfMonster>? change = null, IBattleView? view = null, Action<BattleStart>? vary = null)
    {
        var elements = Enumerable.Range(1, 5).ToList();
        var start = new BattleStart
        {
            Type = BattleType.STAGE_LEVEL,
            Team = new() { battleHero = elements.ConvertAll(NewHero) },
            Waves =
            [
                new()
                {
                    wave = 1,
                    arraySn = BattleStart.DuelFormation,
                    monsters = elements.ConvertAll(element => NewMonster(element, change)),
                },
            ],
        };
        vary?.Invoke(start);
        BattleManager.Instance.OnDestroy();
        BattleServerModel.Instance.Take(start);
        BattleManager.Instance.OpenByHand(view);
        Settle();
        Reseed();
    }

    /// <summary>An impact that always succeeds.</summary>
    protected ConfImpact Row(int type, int rate = 0, int num = 0, int data1 = 0, int data2 = 0, Action<ConfImpact>? change = null)
    {
        var row = Blank<ConfImpact>();
        row.sn = ++lastKey;
        row.type = type;
        row.rate = [rate];
        row.num = [num];
        row.data1 = data1;
        row.data2 = data2;
        row.successRate = 100;
        change?.Invoke(row);
        return ConfImpact.dic[row.sn] = row;
    }

    /// <summary>A good buff of three rounds, in a group of its own.</summary>
    protected ConfImpact Buff(int type, int rate = 0, int num = 0, int data1 = 0, int data2 = 0, Action<ConfImpact>? change = null)
    {
        var row = Row(type, rate, num, data1, data2);
        row.buffGroup = row.sn;
        row.buffTime = 3;
        row.impactType = row.buffType = row.buffType2 = BattleConstants.BUFF_TYPE_BUFF;
        change?.Invoke(row);
        return row;
    }

    protected ConfImpact Debuff(int type, int rate = 0, int num = 0, int data1 = 0, int data2 = 0, Action<ConfImpact>? change = null)
    {
        var row = Buff(type, rate, num, data1, data2);
        row.impactType = row.buffType = row.buffType2 = BattleConstants.BUFF_TYPE_DEBUFF;
        change?.Invoke(row);
        return row;
    }

    /// <summary>A damage without a spread.</summary>
    protected ConfImpact Blow(int damage, Action<ConfImpact>? change = null) => Row(HURT, num: damage, change: change);

    protected ConfSkill OnEnemies(int kind, params ConfImpact[] rows) => NewSkill().OnEnemies(kind, rows);

    protected ConfSkill OnFriends(int kind, params ConfImpact[] rows) => NewSkill().OnFriends(kind, rows);

    protected ConfSkill NewSkill(int? key = null)
    {
        var skill = Blank<ConfSkill>();
        skill.sn = key ?? ++lastKey;
        return ConfSkill.dic[skill.sn] = skill;
    }

    /// <summary>A kind of minion with a percentage of its summoner's hit points and half his attack.</summary>
    protected ConfMinion MinionRow(int hp = 10, Action<ConfMinion>? change = null)
    {
        var row = new ConfMinion
        {
            sn = ++lastKey,
            hp = hp,
            atk = 50,
        };
        change?.Invoke(row);
        return ConfMinion.dic[row.sn] = row;
    }

    protected BattleMinionData Summon(BattleHuman owner, ConfMinion? row = null)
    {
        var minion = new BattleMinionData(row ?? MinionRow(), owner, owner);
        owner.AddMinion(minion);
        return minion;
    }

    /// <summary>Gives a hero an artifact whose talent is this skill's first impact.</summary>
    protected static EquipmentSData Equip(BattleHeroData hero, ConfSkill? talent = null) =>
        hero.DheroData.equipmentSData = new()
        {
            SkillTalent = talent?.sn ?? 0,
            SkillConfImpact = talent == null ? null : ConfImpact.Get(BattleUtils.GetFirstImpact(talent)),
        };

    /// <summary>A row whose lists and texts are empty.</summary>
    protected static T Blank<T>()
        where T : new()
    {
        var row = new T();
        foreach (var column in typeof(T).GetFields().Where(static field => !field.IsStatic))
        {
            if (column.FieldType.IsArray)
                column.SetValue(row, Array.CreateInstanceFromArrayType(column.FieldType, 0));
            else if (column.FieldType == typeof(string))
                column.SetValue(row, "");
        }
        return row;
    }

    DBattleHero NewHero(int element)
    {
        var row = Blank<ConfHero>();
        row.sn = ++lastKey;
        row.relation = element;
        row.star = 3;
        row.hp = Hp;
        row.atk = Attack;
        row.defence = Defence;
        row.manaPool = Bar;
        ConfHero.dic[row.sn] = row;
        // No such troop exists, so he has no bonus.
        return new()
        {
            sn = row.sn,
            position = element,
            rank = 1,
            level = 1,
            soldierSn = FirstKey,
        };
    }

    DBattleMonster NewMonster(int element, Action<ConfMonster>? change)
    {
        var row = Blank<ConfMonster>();
        row.sn = ++lastKey;
        row.relation = element;
        row.star = 3;
        row.skillLv = 1;
        row.hp = Hp;
        row.atk = Attack;
        row.defence = Defence;
        row.manaPool = Bar;
        change?.Invoke(row);
        ConfMonster.dic[row.sn] = row;
        return new() { sn = row.sn, roundRemain = 2 };
    }
}
