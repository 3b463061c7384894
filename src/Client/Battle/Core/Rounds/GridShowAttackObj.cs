/// <summary>What one tile has done, kept until its card lands.</summary>
/// <param name="AtkHitShow">Shows its hits on all its targets.</param>
/// <param name="AddHeroPowerList">The heroes who have gained power from it.</param>
/// <param name="Card">Its picture among the troop icons.</param>
public readonly record struct GridShowAttackObj(Action? AtkHitShow, List<BattleHeroData> AddHeroPowerList, string Card);
