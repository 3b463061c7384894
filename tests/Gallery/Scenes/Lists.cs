/*
 * Tries the looping list with far more entries than cells. Build reads the markup, sets the count
 * and the callback that fills a cell, and then starts the list at the wanted entry.
 */
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>10,000 items in a bag, shown by 28 cells. "Lists 5000" begins at that entry.</summary>
sealed class Lists : GalleryScene
{
    /// <summary>
    /// The 28 cells make 7 rows of 242 with the gap, enough for a view of 1320 even when rows are
    /// cut at both ends.
    /// </summary>
    const string Bag = """
        <panel size="1000 1500">
          <sign content="10,000 things"/>
          <loop-list name="List" size="940 1320" at="0 -30" columns="4" cell="214 230" gap="10" rowGap="12">
            <object name="Cell" repeat="28">
              <object anchor="top" size="190"><Image sprite="ui/frame-2" kind="Sliced"/><object name="Icon" size="130" at="0 6"><Image keepAspect="true"/></object></object>
              <value name="Number" anchor="bottom" size="200 44" fontSize="30" outlineColor="#191430" outlineWidth="5"/>
            </object>
          </loop-list>
        </panel>
        """;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var list =
            GameContent.Sources is { } sources && sources.Refresh()
                ? sources.Read(Bag, nameof(Lists)).Copy(canvas).GetComponentBelow<ScrollViewLoop>()!
                : null;
        if (list == null)
            return;
        list.MaxCount = 10_000;
        // Cells are used again for other entries, so each call must set all that differs. The item
        // table is shorter or longer than the list, hence the remainder.
        list.OnUpdateItem = (index, cell) =>
        {
            cell.SetActive(index < list.MaxCount);
            var item = ConfItem.array[index % ConfItem.array.Count];
            cell.Transform.Find("Number")!.GetComponent<Text>()!.Content = $"{index + 1}";
            // The icon comes after the frame in the markup; an image added behind it would be
            // taken instead.
            cell.GetComponentsBelow<Image>().Last().Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Item, item.icon);
        };
        // Entries count from 0 but show their number plus one, so "Lists 5000" begins at the cell
        // reading 5001.
        list.InitScrollView(Arguments is [var first, ..] ? int.Parse(first) : 0, force: true, isStartTop: false);
    }
}
