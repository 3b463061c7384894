using System.Numerics;

namespace Orvex.Engine;

/// <summary>Places its children side by side.</summary>
public sealed class RowLayout : LineLayout
{
    protected override int Along => 0;
}

/// <summary>Places its children below one another.</summary>
public sealed class ColumnLayout : LineLayout
{
    protected override int Along => 1;
}

/// <summary>
/// A row or a column. Children keep their size unless their layout element names another or shares in the spare room.
/// </summary>
public abstract class LineLayout : LayoutGroup
{
    public float Spacing;

    /// <summary>The children get as wide as the column, or as high as the row.</summary>
    public bool FillAcross;

    /// <summary>0 for a row, 1 for a column.</summary>
    protected abstract int Along { get; }

    public override Vector2 PreferredSize
    {
        get
        {
            var along = Along;
            var size = Vector2.Zero;
            var children = Children;
            foreach (var child in children)
            {
                var own = SizeOf(child);
                size[along] += own[along];
                size[1 - along] = MathF.Max(size[1 - along], own[1 - along]);
            }
            size[along] += Spacing * Math.Max(children.Count - 1, 0);
            return size + PaddingSize;
        }
    }

    public override void Arrange()
    {
        var along = Along;
        var across = 1 - Along;
        var total = PreferredSize - PaddingSize;
        var shares = 0f;
        var room = Transform.Size - PaddingSize;
        var children = Children;
        foreach (var child in children)
            shares += ShareOf(child);
        var spare = shares > 0 ? MathF.Max(room[along] - total[along], 0) : 0;
        total[along] += spare;
        var at = StartOf(total)[along];
        foreach (var child in children)
        {
            var size = SizeOf(child);
            if (shares > 0)
                size[along] += spare * ShareOf(child) / shares;
            if (FillAcross)
                size[across] = room[across];
            var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
            child.Size = new(scale.X == 0 ? 0 : size.X / scale.X, scale.Y == 0 ? 0 : size.Y / scale.Y);
            var corner = StartOf(size);
            corner[along] = at;
            Put(child, corner);
            at += size[along] + Spacing;
        }
    }

    static float ShareOf(Transform child) => child.GetComponent<LayoutElement>()?.Flexible ?? 0;

    /// <summary>What the child takes up before the spare room is shared out, its scale counted in.</summary>
    Vector2 SizeOf(Transform child)
    {
        var size = child.Size;
        if (child.GetComponent<LayoutElement>() is { } element)
        {
            if (element.Flexible > 0)
                size[Along] = 0;
            size = new(
                element.PreferredWidth >= 0 ? element.PreferredWidth : size.X,
                element.PreferredHeight >= 0 ? element.PreferredHeight : size.Y
            );
        }
        return size * new Vector2(child.LocalScale.X, child.LocalScale.Y);
    }
}
