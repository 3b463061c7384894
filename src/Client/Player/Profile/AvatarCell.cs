/// <summary>A part of the badge to choose.</summary>
public abstract class AvatarCell : Component
{
    public GameButton GameButton = null!;
    public SceneObject Image_Select = null!;

    Action? tapped;

    public ConfHeadPhoto? Row { get; private set; }

    /// <summary>Gives every row a cell below the parent, and hides the cells that are left over.</summary>
    /// <param name="make">Adds a cell to the parent.</param>
    public static void Fill(
        Transform parent,
        Func<Transform, AvatarCell> make,
        IReadOnlyList<ConfHeadPhoto?> rows,
        AvatarChoice chosen,
        Action<ConfHeadPhoto?> choose
    )
    {
        while (parent.ChildCount < rows.Count)
            make(parent);
        ShopRow.Fill<AvatarCell, ConfHeadPhoto?>(parent, rows, (cell, row) => cell.InitUI(row, chosen.Has(row), () => choose(row)));
    }

    public void InitUI(ConfHeadPhoto? row, bool isChosen, Action tap)
    {
        Row = row;
        tapped = tap;
        Image_Select.SetActive(isChosen);
        Show(default(AvatarChoice).With(row));
    }

    /// <param name="alone">A badge of nothing but this part.</param>
    protected abstract void Show(AvatarChoice alone);

    protected override void OnCreate() => GameButton.onEnableClick.Add(() => tapped?.Invoke());
}
