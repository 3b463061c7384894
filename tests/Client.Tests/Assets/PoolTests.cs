/*
 * Tests the object pools: objects are spawned from one template, given back at once or after a
 * delay, and spawned again. The pools live in a single shared manager and are found by name, so a
 * late return or the remains of a cleared pool could hit a newer user.
 */
using System.Numerics;
using Orvex.Engine;

public sealed class PoolTests : ClientTest
{
    readonly SceneObject template = SceneObject.NewTemplate("effect");

    static PoolManager Pools => PoolManager.SingleTon;

    [Fact]
    public void Wrappers_are_used_again()
    {
        var first = Spawn()!;
        Pools.UnSpawnObject(first, false);
        Pools.UnSpawnObject(first, false);
        // Given back twice, the object is counted once: the count is 0, not -1.
        Assert.Equal(0, Pools.AddPool("effect", null, 0, null).RefCount);
        Assert.Same(first, Spawn());
        Assert.NotSame(first, Spawn());
        Assert.Equal("effect(Clone)", first.Transform.GetChild(0).Name);
    }

    [Fact]
    public void A_late_return_leaves_an_object_alone_that_was_handed_out_again()
    {
        var obj = Spawn()!;
        Pools.UnSpawn(1, obj, false);
        Pools.UnSpawnObject(obj, false);
        Assert.Same(obj, Spawn());
        obj.SetActive(true);
        // The delayed return falls due after 1 second, within this run. The object has a new user
        // by then, so the old order must not switch it off.
        EngineLoop.Run(1.5f);
        Assert.True(obj.ActiveSelf);
        Pools.UnSpawn(1, obj, false);
        EngineLoop.Run(1.5f);
        Assert.False(obj.ActiveSelf);
    }

    [Fact]
    public void The_old_objects_of_a_pool_do_not_clear_a_new_one_of_its_name()
    {
        Spawn();
        Pools.ClearOnePool("effect");
        var obj = Spawn()!;
        // These steps let leftovers of the cleared pool finish. Their end must not remove the new
        // pool of the same name.
        EngineLoop.Step(0.02f);
        EngineLoop.Step(0.02f);
        Assert.True(Pools.IsHasPool("effect"));
        Assert.False(obj.IsDestroyed);
        EngineObject.DestroyNow(obj);
        // A pool goes together with its last living object.
        Assert.False(Pools.IsHasPool("effect"));
    }

    SceneObject? Spawn() => Pools.Spawn("effect", template, Vector3.Zero, Quaternion.Identity, 1);
}
