namespace Kettlehelm.Servers.Game;

/// <summary>One mine: the n-th of its kind, from 0 on. Nothing is saved of a mine that nobody holds or attacks.</summary>
readonly record struct Mine(ConfMineTemplate Kind, int Number)
{
    const long PerKind = 1_000_000;

    public long Id => Kind.sn * PerKind + Number;

    /// <summary>Null when the id names no kind of mine.</summary>
    public static Mine? Of(long id) =>
        id / PerKind is > 0 and <= int.MaxValue and var kind && ConfMineTemplate.Get((int)kind) is { } row
            ? new(row, (int)(id % PerKind))
            : null;
}
