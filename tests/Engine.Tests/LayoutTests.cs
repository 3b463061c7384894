/*
 * Checks where layout groups put the children of one root object and how large they make them. A
 * test builds the group with Group, sets its options and then compares Places, which first runs a
 * frame of no length so that the options and sizes take effect. The expected texts count right and
 * down from the group's upper left corner.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class LayoutTests : EngineTest
{
    readonly Transform root;

    public LayoutTests() => root = new SceneObject("root").Transform;

    T Group<T>(float width, float height, params Vector2[] children)
        where T : LayoutGroup, new()
    {
        root.Size = new(width, height);
        var group = root.SceneObject.AddComponent<T>();
        foreach (var size in children)
            new SceneObject("", root).Transform.Size = size;
        return group;
    }

    /// <summary>Left and upper edges of the children from the group's upper left corner, and their sizes.</summary>
    string Places()
    {
        EngineLoop.Step(0);
        return string.Join(
            ' ',
            root.Children.Where(static c => c.SceneObject.ActiveSelf)
                .Select(c =>
                {
                    var corner =
                        new Vector2(c.LocalPosition.X, c.LocalPosition.Y)
                        + new Vector2(c.Rect.X, c.Rect.Max.Y)
                        - new Vector2(root.Rect.X, root.Rect.Max.Y);
                    // Local Y grows upwards, so it is turned round here. Subtracting from 0 gives
                    // a plain 0 where a leading minus would give negative zero, which can print
                    // with its sign.
                    return $"{corner.X:0.#},{0 - corner.Y:0.#}:{c.Size.X:0.#}x{c.Size.Y:0.#}";
                })
        );
    }

    /// <summary>
    /// Cells of 20 × 15 with gaps of 5 repeat every 25 and 20 units. Three columns need 70 of the
    /// 72 units and three rows exactly 55, so the flexible cases break after three; two fixed rows
    /// spread five cells over three columns.
    /// </summary>
    [Theory]
    [InlineData(GridLimit.Flexible, 1, Axis.Horizontal, "0,0 25,0 50,0 0,20 25,20")]
    [InlineData(GridLimit.FixedColumns, 2, Axis.Horizontal, "0,0 25,0 0,20 25,20 0,40")]
    [InlineData(GridLimit.FixedRows, 2, Axis.Horizontal, "0,0 25,0 50,0 0,20 25,20")]
    [InlineData(GridLimit.FixedRows, 2, Axis.Vertical, "0,0 0,20 25,0 25,20 50,0")]
    [InlineData(GridLimit.Flexible, 1, Axis.Vertical, "0,0 0,20 0,40 25,0 25,20")]
    public void A_grid_fills_rows_or_columns(GridLimit limit, int count, Axis axis, string corners)
    {
        var grid = Group<GridLayout>(72, 55, new Vector2[5]);
        grid.CellSize = new(20, 15);
        grid.Spacing = new(5, 5);
        grid.Limit = limit;
        grid.Count = count;
        grid.StartAxis = axis;
        Assert.Equal(corners, string.Join(' ', Places().Split(' ').Select(static p => p.Split(':')[0])));
    }

    [Fact]
    public void A_row_follows_every_change_of_its_children_and_rests_otherwise()
    {
        var row = Group<RowLayout>(100, 40, new(10, 10), new(20, 20), new(30, 30));
        row.Spacing = 5;
        row.ChildAlign = TextAlign.Center;
        row.Padding = new(10, 0, 0, 0);
        // Children and gaps take 70 of the 90 units beside the padding, and half of the spare 20
        // goes in front: 10 + 10 = 20.
        Assert.Equal("20,15:10x10 35,10:20x20 60,5:30x30", Places());
        root.GetChild(1).SceneObject.SetActive(false);
        Assert.Equal("32.5,15:10x10 47.5,5:30x30", Places());
        root.GetChild(2).Size = new(40, 10);
        Assert.Equal("27.5,15:10x10 42.5,15:40x10", Places());
        row.Enabled = false;
        root.GetChild(2).Size = new(10, 10);
        // Without the group the last child just shrinks about its centre at 62.5, so its left edge
        // moves from 42.5 to 57.5.
        Assert.Equal("27.5,15:10x10 57.5,15:10x10", Places());
    }

    [Fact]
    public void Spare_room_goes_to_those_who_want_it_and_comes_back()
    {
        var column = Group<ColumnLayout>(50, 100, new(10, 10), new(10, 10));
        column.FillAcross = true;
        // This child alone gets the spare room: 100 - 20 = 80 on top of its own 10, later 40 - 20
        // = 20.
        root.GetChild(1).SceneObject.AddComponent<LayoutElement>().Flexible = 1;
        Assert.Equal("0,0:50x10 0,10:50x90", Places());
        root.Size = new(50, 40);
        Assert.Equal("0,0:50x10 0,10:50x30", Places());
    }

    [Fact]
    public void A_fitted_list_grows_with_the_rows_inside_it_in_one_frame()
    {
        Group<ColumnLayout>(50, 0, new Vector2(50, 10)).Spacing = 2;
        root.SceneObject.AddComponent<SizeFitter>();
        var inner = new SceneObject("inner", root).Transform;
        inner.SceneObject.AddComponent<ColumnLayout>();
        inner.SceneObject.AddComponent<SizeFitter>();
        for (var i = 0; i < 3; i++)
            new SceneObject("", inner).Transform.Size = new(50, 10);
        EngineLoop.Step(0);
        // The outer height depends on the inner one: 3 × 10 = 30 inside, then 10 + 2 + 30 = 42.
        Assert.Equal((42, 30), (root.Size.Y, inner.Size.Y));
        EngineObject.DestroyNow(inner.GetChild(0).SceneObject);
        Layout.Rebuild(root);
        Assert.Equal(32, root.Size.Y);
    }
}
