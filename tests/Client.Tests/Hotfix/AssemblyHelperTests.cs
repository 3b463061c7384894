/*
 * Checks the lookup of fields and types by name, and that the main camera is never one already
 * destroyed.
 */
using Orvex.Engine;

public sealed class AssemblyHelperTests : ClientTest
{
    /// <summary>
    /// Found by its name as a string, so renaming it breaks the test.
    /// </summary>
    public int number = 3;

    [Fact]
    public void Members_are_found_by_name()
    {
        Assert.Equal(3, AssemblyHelper.ReflectField<int>(this, "number"));
        Assert.Null(AssemblyHelper.ReflectField(GetType(), this, "none"));
        Assert.Throws<InvalidCastException>(() => AssemblyHelper.ReflectField<string>(this, "number"));
        // What is no string becomes null and keeps its place, so the length stays 3.
        Assert.Equal(new string?[] { "a", null, null }, AssemblyHelper.ToArray(["a", 1, null]));
        Assert.Contains(typeof(BezierCurve2), AssemblyHelper.GetTypesByBaseClassType(typeof(BezierCurve)));
        Assert.Equal(
            2,
            AssemblyHelper
                .CreateInstanceByFullName<BezierCurve2>("BezierCurve2", new System.Numerics.Vector3(2), default(System.Numerics.Vector3))
                .p0.X
        );
    }

    [Fact]
    public void The_main_camera_is_one_that_is_alive()
    {
        var first = new SceneObject("first").AddComponent<Camera>();
        Assert.Same(first, HotUtil.mainCamera);
        // DestroyNow takes effect at once, so no step is needed before the camera is looked up
        // again.
        EngineObject.DestroyNow(first.SceneObject);
        Assert.Null(HotUtil.mainCamera);
    }
}
