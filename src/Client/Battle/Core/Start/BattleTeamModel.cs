namespace BattleServerTeamData;

/// <summary>The attacking team as it was when the battle started.</summary>
public class BattleTeamModel : Singleton<BattleTeamModel>
{
    readonly List<BattleSHero> _heroList = [];
    readonly List<DItemInfo> _itemList = [];

    public void Init(DBattleTeam team)
    {
        Clear();
        _heroList.AddRange(team.battleHero.Take(BattleStart.HeroSlots).Select(BattleSHero.Of));
        _itemList.AddRange(team.battleItem.Take(BattleStart.ItemSlots));
        if (team.battleHero.Count > BattleStart.HeroSlots)
            LogHub.Error($"编队英雄数量异常：{team.battleHero.Count}");
    }

    /// <summary>The server's heroes; without them those of the team editor's team, on the positions 0, 2 and so on.</summary>
    public List<BattleSHero> HeroList(int teamId)
    {
        if (_heroList.Count > 0)
            return _heroList;
        foreach (var (slot, hero) in EditTeamNewModel.Instance.Fighters(teamId))
        {
            hero.Dhero.position = 2 * slot;
            _heroList.Add(hero);
        }
        return _heroList;
    }

    public List<DItemInfo> ItemList() => _itemList;

    public new void Clear()
    {
        _heroList.Clear();
        _itemList.Clear();
    }
}
