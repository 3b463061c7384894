/*
 * Keeps stores of cards, minions, damage numbers and drop pieces, so that a battle seldom has to
 * build one while it runs. The preload methods fill the stores, and the getFree methods take from
 * them or make a new view when none is left. Cards, minions and drop pieces wait in queues and
 * leave them when taken; damage numbers stay in their list and are marked by IsInUse.
 * CurBattleTeamId must be set before preLoadAttackItem, which reads the team's troops.
 */
using BattleServerTeamData;

// The small views that a battle needs many of. They wait, switched off, below the pool manager.
public partial class BattlePreLoadRes
{
    const int CardsOfAKind = 4;
    const int Numbers = 8;
    const int DropBoxes = 6;

    /// <summary>
    /// Waiting cards by the name of their picture.
    /// </summary>
    readonly Dictionary<string, Queue<CommonAttackItem>> attackItemDic = [];
    readonly Queue<MinionObj> MinionPoolObj = [];
    /// <summary>
    /// Holds the numbers in use as well, so GatherViews can call back those still on screen.
    /// </summary>
    readonly List<DamageUI> DamageUIList = [];
    readonly Queue<DropItem> DropItemList = [];

    static Transform Store => PoolManager.SingleTon.Transform;

    /// <summary>A copy of one of the battle's templates.</summary>
    public static T Make<T>(string template, Transform parent)
        where T : Component => EngineUtil.CreateObject<T>(ResourcePath.GetUITemplatePath(template), parent)!;

    public static void preLoadAttackItem()
    {
        var cards = Instance.attackItemDic;
        // Keeps a second call from replacing cards that still wait.
        if (cards.Count > 0)
            return;
        var troops = BattleTeamModel.Instance.HeroList(Instance.CurBattleTeamId).Select(static hero => hero.ConfTroopData?.card);
        // Five element cards, plus the team's own where they differ. Heroes without troop data
        // give null, which OfType drops, and Union removes repeats.
        foreach (var card in Enumerable.Range(1, 5).Select(static element => $"battle_soilder_{element}").Union(troops.OfType<string>()))
            cards[card] = new(Enumerable.Range(0, CardsOfAKind).Select(_ => Stored(NewCard(card))));
    }

    /// <summary>A prepared card serves once; it goes with the screen.</summary>
    public static CommonAttackItem getFreeAttackItem(string str) => Take(Instance.attackItemDic.GetValueOrDefault(str)) ?? NewCard(str);

    public static void unSpawnAttackItem(CommonAttackItem item) => EngineObject.Destroy(Hidden(item).SceneObject);

    public static MinionObj getFreeMinionItem() => Take(Instance.MinionPoolObj) ?? Make<MinionObj>("Battle/MinionObj", Store);

    public static void unSpawnMinionItem(MinionObj item)
    {
        // A minion handed back twice would stand in the queue twice and go to two takers.
        if (!Instance.MinionPoolObj.Contains(item))
            Instance.MinionPoolObj.Enqueue(Stored(item));
    }

    public static void PreLoadDamageUI()
    {
        // NewNumber adds to the list itself, which is what ends this loop.
        while (Instance.DamageUIList.Count < Numbers)
            Stored(NewNumber());
    }

    public static DamageUI getFreeDamageUIItem()
    {
        // Marked as in use before it is returned, so the next caller can't get the same number.
        var number = Instance.DamageUIList.Find(static listed => listed != null && !listed.IsInUse) ?? NewNumber();
        number.IsInUse = true;
        number.SceneObject.SetActive(true);
        return number;
    }

    public static void unSpawnDamageUIItem(DamageUI item)
    {
        // A tween left running would go on changing the number after its next user has taken it.
        Tween.StopOf(item);
        Stored(item).IsInUse = false;
    }

    public static void PreLoadDropBox()
    {
        while (Instance.DropItemList.Count < DropBoxes)
            Instance.DropItemList.Enqueue(Stored(Make<DropItem>("Battle/DropItem", Store)));
    }

    /// <summary>It destroys itself at the end of its flight.</summary>
    public static DropItem GetFreeDropItem() => Take(Instance.DropItemList) ?? Make<DropItem>("Battle/DropItem", Store);

    static CommonAttackItem NewCard(string picture)
    {
        var card = Make<CommonAttackItem>("Battle/CommonAttackItem", Store);
        card.imageRes = picture;
        card.updateImg();
        return card;
    }

    static DamageUI NewNumber()
    {
        var number = Make<DamageUI>("Battle/DamageUI", Store);
        Instance.DamageUIList.Add(number);
        return number;
    }

    static T? Take<T>(Queue<T>? free)
        where T : Component
    {
        // Destroyed views are dropped on the way to the first live one. A missing or empty queue
        // gives null, on which the callers make a new view.
        while (free != null && free.TryDequeue(out var view))
        {
            if (view.IsDestroyed)
                continue;
            view.SceneObject.SetActive(true);
            return view;
        }
        return null;
    }

    static T Hidden<T>(T view)
        where T : Component
    {
        view.SceneObject.SetActive(false);
        return view;
    }

    static T Stored<T>(T view)
        where T : Component
    {
        Hidden(view).Transform.SetParent(Store, keepWorld: false);
        return view;
    }

    void GatherViews()
    {
        // Empty entries go first, since the next line uses every number in the list. Numbers are
        // kept for the next battle; waiting minions are destroyed.
        DamageUIList.RemoveAll(static number => number == null);
        DamageUIList.ForEach(unSpawnDamageUIItem);
        while (MinionPoolObj.TryDequeue(out var minion))
            EngineObject.Destroy(minion.SceneObject);
    }
}
