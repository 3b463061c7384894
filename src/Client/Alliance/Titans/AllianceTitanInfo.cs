/// <summary>A titan as a hunt has left it so far.</summary>
/// <param name="Id">Its row on the ladder of titans.</param>
public sealed record AllianceTitanInfo(int Id, int CurHp, TitanState State)
{
    public int HarpoonAttackNum { get; init; }

    /// <summary>At how many hits the loot gets better.</summary>
    public IReadOnlyList<int> HarpoonNumConfig { get; init; } = [];

    public ConfMonster? ConfMonster => ConfLevelData.Get(Row?.LevelDataId ?? 0) is { } level ? ConfMonster.Get(level.boss1) : null;

    public string Name => TextOf(ConfMonster?.name);

    public int MaxHp => ConfMonster?.hp ?? CurHp;

    public int Star => Row?.star ?? 0;

    public bool IsRare => Row is { challengeOrder: 0 };

    /// <summary>What only a rare one leaves behind.</summary>
    public ConfItem? DropConfItem => IsRare ? ConfItem.Get(Row!.specialDropShow) : null;

    ConfAllianceBoss? Row => ConfAllianceBoss.Get(Id);
}
