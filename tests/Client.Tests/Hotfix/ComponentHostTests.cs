/*
 * Checks how an ILComponent makes an object of a patch class from a stored name, bytes and object
 * list. The constructor puts a signed patch in place and then starts hotMgr, because the class
 * Guard exists only once the patch is loaded. Host builds the component, and the tests read the
 * result from its refType.
 */
using Orvex;
using Orvex.Engine;

public sealed class ComponentHostTests : PatchTest
{
    // A Guard with the strength 7 whose target is the first object of the list.
    static readonly byte[] GuardData = [1, 20, 6, .. "target"u8, 1, 1, 1, 8, .. "strength"u8, 1, 7];

    public ComponentHostTests()
    {
        Store(Packaged, Signed());
        hotMgr.Init();
    }

    [Fact]
    public void A_host_brings_its_patch_object_to_life()
    {
        var gate = new SceneObject("gate");
        var host = Host("Guard", gate);

        Assert.Equal("7 1 gate 0 tower", host.refType!.Instance!.ToString());

        var guard = host.refType.Instance;
        // Reading the stored data again must not replace the living object, or references to it
        // would go stale.
        host.customizeData.OnAfterDeserialize(host);
        Assert.Same(guard, host.refType.Instance);
        Assert.Same(guard, NativeAgentSerialize.GetObject(host));

        var copy = host.SceneObject.Copy().GetComponent<ILComponent>()!;
        Assert.NotSame(guard, copy.refType!.Instance);
        Assert.Same(guard, host.refType.Instance);
    }

    [Fact]
    public void What_the_host_writes_reads_back_with_its_private_fields()
    {
        var host = Host("Guard", new SceneObject("gate"));
        var guard = host.refType!.Instance!;
        var friends = (System.Collections.IList)host.refType.GetProperty("Friends")!;
        friends.Add(Help.Create(guard.GetType()));

        var stream = ComponentSerialize.WriteTo(guard);
        var copy = Help.Create(guard.GetType())!;
        // Object references travel beside the bytes in objs, so both are needed to restore the
        // target. The one friend added above shows up as the 1 in the copy's text.
        ComponentSerialize.MergeFrom(copy, stream.GetBytes(), stream.objs);

        Assert.Equal("7 0 gate 1 ", copy.ToString());
    }

    /// <summary>
    /// A name that doesn't exist and names of classes that do exist but aren't meant for storing
    /// end alike: no object and one error.
    /// </summary>
    [Theory]
    [InlineData("NoSuchClass")]
    [InlineData("System.Diagnostics.Process")]
    [InlineData("Md5Util")]
    public void Stored_names_make_only_what_is_made_to_be_stored(string name)
    {
        var host = Host(name, new SceneObject("gate"));
        Assert.Null(host.refType!.Instance);
        Assert.Single(TakeErrors());
    }

    static ILComponent Host(string typeName, SceneObject target)
    {
        var tower = new SceneObject("tower");
        // The object sleeps while the component is filled, so that it wakes with its name, bytes
        // and target all present.
        tower.SetActive(false);
        var host = tower.AddComponent<ILComponent>();
        host.customizeData.typeName = typeName;
        host.customizeData.bytes = GuardData;
        host.customizeData.objs.Add(target);
        tower.SetActive(true);
        return host;
    }
}
