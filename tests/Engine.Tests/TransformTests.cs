/*
 * Checks how a Transform derives its place and size from its parent. One test resizes a parent and
 * reads anchored children again; the other hangs objects under a moved, scaled and turned parent
 * and compares local with world values.
 */
using System.Numerics;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class TransformTests : EngineTest
{
    static Transform New(Transform? parent = null) => new SceneObject("", parent).Transform;

    [Fact]
    public void Anchors_follow_the_parents_size()
    {
        var parent = New();
        parent.Size = new(100, 200);
        var corner = New(parent);
        corner.AnchorMin = Vector2.One;
        corner.AnchorMax = Vector2.One;
        corner.AnchoredPosition = new(-10, -20);
        var filling = New(parent);
        filling.Fill();
        filling.OffsetMin = new(5, 6);
        filling.OffsetMax = new(-7, -8);

        // Positions count from the parent's middle: 100/2 - 10 = 40 and 200/2 - 20 = 80. The
        // filling child loses its offsets on both sides: 100 - 5 - 7 = 88.
        Assert.Equal(new(40, 80, 0), corner.LocalPosition);
        Assert.Equal(new(88, 186), filling.Size);
        parent.Size = new(300, 200);
        Assert.Equal(new(140, 80, 0), corner.LocalPosition);
        Assert.Equal(new(288, 186), filling.Size);
        Assert.Equal(new(5, 6), filling.OffsetMin);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        var a = New();
        a.LocalPosition = new(10, 0, 0);
        a.LocalScale = new(2, 2, 2);
        a.LocalAngles = new(0, 0, 90);
        var b = New();
        b.LocalPosition = new(10, 6, 0);
        b.SetParent(a);
        // The way from a to b is (0, 6); turned back by 90 degrees it is (6, 0), and halved by the
        // scale (3, 0).
        Near(new(3, 0, 0), b.LocalPosition);
        Near(new(10, 6, 0), b.Position);
        Near(new(0.5f), b.LocalScale);
        Near(new(0, 0, 270), b.LocalAngles);

        var c = New();
        c.LocalPosition = new(1, 1, 0);
        c.SetParent(a, keepWorld: false);
        Near(new(1, 1, 0), c.LocalPosition);
        Near(new(8, 2, 0), c.Position);
        // c already hangs under a, so this would close a circle.
        Assert.Throws<InvalidOperationException>(() => a.SetParent(c));
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{expected} expected, {actual} found");
}
