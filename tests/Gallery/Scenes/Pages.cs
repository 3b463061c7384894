/*
 * Shows three list controls built from one piece of markup. Build reads Written, copies it under
 * the canvas, finds the controls by type or name, and wires them up. The ScrollList makes its
 * cells from the inactive Item object and drives each through Entry, while the pager and the
 * unfolding list need just a page count and a click handler.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>Lists that turn pages, a pager that goes one page at a time, and a list that unfolds.</summary>
sealed class Pages : GalleryScene
{
    /// <summary>
    /// The names List, Page, Unfold, Item, Mark and Number tie this text to the code below, so
    /// rename them in both places. The first view, 900 by 440, has room for 4 by 2 cells of 225 by
    /// 220, eight of the thirty entries at a time. The four tools take 4 × 120 + 3 × 10 = 510 of
    /// the 700 their view offers.
    /// </summary>
    const string Written = """
        <object anchor="fill">
          <panel size="1000 620" at="0 600">
            <caption content="A list with pages; click to choose up to three" anchor="top" at="0 -26" size="900 40"/>
            <object name="List" size="900 440" at="0 0">
              <RectMask/><Image color="#00000000"/><CustomScrollRect/>
              <ScrollList itemSize="225 220" columns="2" horizontal="true" pagable="true" allowMultipleSelect="true" multipleSelectMaxNum="3" itemRenderer="/Item"/>
            </object>
            <caption name="Page" content="Page 1" anchor="bottom" at="0 24" size="300 40"/>
          </panel>
          <panel size="1000 520" at="0 10">
            <caption content="One page at a time" anchor="top" at="0 -26"/>
            <object name="Pager" size="900 380" at="0 -20">
              <RectMask/><Image color="#00000000"/><ScrollRect content="Content" vertical="false" inertia="false"/><PageView smooting="2.5"/>
              <object name="Content" anchor="left" size="4500 380"><RowLayout/><object repeat="5" size="900 380"><object anchor="fill" margin="16"><Image sprite="ui/card-element-{n}" kind="Sliced"/></object></object></object>
            </object>
          </panel>
          <panel size="1000 520" at="0 -540">
            <caption content="It unfolds as far as its entries need" anchor="top" at="0 -26" size="900 40"/>
            <small-primary name="Unfold" content="Tools" at="-390 0" size="150 100"/>
            <object name="Folded" at="-300 0">
              <UIExpandableList m_direction="Right" m_constraint="Adaptive" m_duration="0.35"/>
              <object name="View" size="700 150">
                <RectMask/><Image sprite="ui/well" kind="Sliced"/><ScrollRect content="Grid" vertical="false"/>
                <object name="Grid" anchor="left" size="700 150"><GridLayout cellSize="120 120" spacing="10 0" limit="FixedRows" count="1"/><SizeFitter fitWidth="true" fitHeight="false"/>
                  <object size="120"><Image sprite="ui/hammer"/></object><object size="120"><Image sprite="ui/bomb"/></object>
                  <object size="120"><Image sprite="ui/potion"/></object><object size="120"><Image sprite="ui/megaphone"/></object></object>
              </object>
            </object>
          </panel>
          <object name="Item" size="225 220" active="false">
            <object name="Frame" size="190"><Image sprite="ui/frame-1" kind="Sliced"/></object>
            <object name="Mark" size="206" active="false"><Image sprite="ui/row-mark" kind="Sliced"/></object>
            <value name="Number" size="160 60" fontSize="48"/>
          </object>
        </object>
        """;

    sealed class Entry : ScrollListItem
    {
        /// <summary>
        /// Serves both ways, since Mark follows IsSelected: shown when selected, hidden when not. A
        /// cell without Mark is passed over, whereas OnData throws without Number.
        /// </summary>
        public override void OnSelect() => FindChild("Mark")?.SetActive(IsSelected);

        protected override void OnData() => FindChildComponent<Text>("Number")!.Content = $"{Data}";
    }

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        var sources = GameContent.Sources!;
        sources.Refresh();
        // Lookups by type below work because the markup holds a single ScrollList, PageView and
        // UIExpandableList; a second one would make them ambiguous.
        var root = sources.Read(Written, nameof(Pages)).Copy(canvas);
        var list = root.GetComponentBelow<ScrollList>()!;
        var page = SceneObjectUtil.FindChildComponent<Text>(root, "Page")!;
        list.SetDataProvider<int, Entry>(Enumerable.Range(1, 30));
        // CurrentPage counts from 0, the caption from 1. The handler is added before an entry is
        // selected, so a page change caused by that reaches the caption too.
        list.onPageChange.Add((pages, _) => page.Content = $"Page {pages.CurrentPage + 1}");
        list.SelectedIndex = 2;
        // Must equal the repeat count in the markup, where Content is 5 × 900 = 4500 wide.
        root.GetComponentBelow<PageView>()!.SetPageViewNum(5);
        var tools = root.GetComponentBelow<UIExpandableList>()!;
        SceneObjectUtil.FindChildComponent<GameButton>(root, "Unfold")!.onEnableClick.Add(Unfold);
        // Called once by hand, so a list that starts folded is open when the scene appears; later
        // clicks toggle it by its current state.
        Unfold();

        void Unfold()
        {
            if (tools.IsExpanded)
                tools.Contract(0, null);
            else
                tools.Expand(0, null);
        }
    }
}
