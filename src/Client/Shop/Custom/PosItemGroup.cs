/*
 * Builds a PosItem for each cell the gift uses and hides the rest. SetData makes new places
 * without callbacks, so SetCallback must follow it each time.
 */
namespace CustomGiftBag;

/// <summary>The places of the package that is being filled.</summary>
/// <param name="Root">Its children are their cells.</param>
public sealed class PosItemGroup(SceneObject Root)
{
    readonly List<PosItem> POSES = [];

    public PosItem? this[int index]
    {
        get
        {
            // An index past the end is logged and gives null; a negative one gives null without a
            // log.
            if (index >= POSES.Count)
                LogHub.Error($"index out of range , pos index = {index}");
            return POSES.ElementAtOrDefault(index);
        }
    }

    public void SetData(CustomGift gift)
    {
        POSES.Clear();
        foreach (var (index, cell) in Root.Transform.Children.Index())
        {
            cell.SceneObject.SetActive(index < gift.Places);
            if (index >= gift.Places)
                continue;
            POSES.Add(new(this, index, cell));
            POSES[index].SetData(ConfCustomPackage.Get(gift.Choices[index]));
        }
    }

    public void SetCallback(Action<int> onClick) => POSES.ForEach(place => place.OnClick = onClick);

    /// <summary>
    /// An index that matches no place, such as -1, fades out all arrows.
    /// </summary>
    public void Check(int index)
    {
        foreach (var (at, place) in POSES.Index())
            place.SwitchCheck(at == index);
    }
}
