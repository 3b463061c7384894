/*
 * Shows one place of the package and passes on taps. A tap first has the group call SwitchCheck on
 * its places, so that just this arrow fades in, and then hands the index to OnClick. SetData
 * changes the picture and keeps the choice in conf.
 */
namespace CustomGiftBag;

/// <summary>A place of the package that is being filled. An arrow marks the one whose rewards are on show.</summary>
public sealed class PosItem
{
    const float FadeSeconds = 0.2f;

    readonly PosItemGroup itemGroup;
    readonly int itemIndex;
    readonly SceneObject itemEmpty;
    readonly Image imgCheck;

    public PosItem(PosItemGroup group, int index, Transform cell)
    {
        itemGroup = group;
        itemIndex = index;
        itemEmpty = cell.Bind<SceneObject>("Image_NoData");
        Award = cell.Bind<AwardItemScript1>("MainItem");
        imgCheck = cell.Bind<Image>("Image_Arrow");
        var rootButton = cell.GetComponent<GameButton>()!;
        // The group builds new places over the same cells. Without clearing, a tap would also
        // reach the place that used the cell before.
        rootButton.onEnableClick.Clear();
        rootButton.onEnableClick.Add(OnEmptyClick);
    }

    public AwardItemScript1 Award { get; }

    /// <summary>What it shows; null while it is empty.</summary>
    public ConfCustomPackage? conf { get; private set; }

    public Action<int>? OnClick { get; set; }

    public void OnEmptyClick()
    {
        itemGroup.Check(itemIndex);
        OnClick?.Invoke(itemIndex);
    }

    public void SwitchCheck(bool isChecked)
    {
        // Ends a fade still running on this arrow, so that two don't set its alpha in turn. The
        // new one starts from the alpha reached.
        Tween.StopOf(imgCheck);
        Tween.To(
            () => imgCheck.Color.A,
            alpha => imgCheck.Color = imgCheck.Color with { A = alpha },
            isChecked ? 1f : 0f,
            FadeSeconds,
            imgCheck
        );
    }

    public void SetData(ConfCustomPackage? choice)
    {
        conf = choice;
        itemEmpty.SetActive(choice == null);
        Award.Hide();
        AwardItemHelper.SingleDropToSingleItem(choice?.dropId ?? 0, Award);
    }
}
