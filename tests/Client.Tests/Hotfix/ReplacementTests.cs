/*
 * Checks how replacements take over game methods, step aside and come back. The constructor stores
 * a signed patch and loads it, so each test starts with the sample patch active. Some tests watch
 * that patch at work, while others put in the static methods at the end of the class, which Hotfix
 * finds by type and name.
 */
using System.Reflection;
using Orvex;
using Orvex.Engine;

public sealed class ReplacementTests : PatchTest
{
    public ReplacementTests()
    {
        Store(Packaged, Signed());
        hotMgr.Init();
    }

    [Fact]
    public void A_replacement_of_one_overload_can_run_the_game_method()
    {
        var curve = new BezierCurve2();
        curve.SetPoints(new(1, 2, 3), new(4, 5, 6));
        // The two arguments differ, so equal points show the effect of the patch.
        Assert.Equal(curve.p0, curve.p1);

        curve.SetPoints([new(1, 0, 0), new(2, 0, 0)]);
        Assert.Equal(1, curve.p1.X);
    }

    [Fact]
    public void Only_the_replacement_for_this_platform_counts() =>
        Assert.Equal((int)Device.Platform, new BezierCurve2(new(9, 9, 9), new(9, 9, 9)).Evaluate(0).X);

    [Fact]
    public void An_invoker_runs_the_game_method_and_puts_the_patch_back_even_after_an_error()
    {
        // Creating the invoker already puts in the Evaluate below, whose -1 is easy to tell from
        // the 7 in p0.
        var invoker = new Hotfix(typeof(BezierCurve2), "Evaluate", typeof(ReplacementTests));
        var curve = new BezierCurve2 { p0 = new(7, 0, 0) };

        Assert.Equal(-1, curve.Evaluate(0).X);
        Assert.Equal(7f, ((System.Numerics.Vector3)invoker.Invoke(curve, 0f)!).X);
        // A text where a number belongs makes the call fail. The failure ends as null and one
        // logged error, and the -1 afterwards shows that the replacement is back in place.
        Assert.Null(invoker.Invoke(curve, "no number"));
        Assert.Single(TakeErrors());
        Assert.Equal(-1, curve.Evaluate(0).X);

        invoker.Release();
        Assert.Equal(7, curve.Evaluate(0).X);
    }

    [Fact]
    public void A_patch_that_was_replaced_meanwhile_stays_out()
    {
        var invoker = new Hotfix(typeof(Md5Util), "Md5SumFile", typeof(ReplacementTests));

        // While the invoker has its own replacement out, the patch is released and loaded again.
        // When Run ends it must leave the newer one alone: "patched " is expected, not "by hand".
        invoker.Run(() =>
        {
            hotMgr.ReleaseAll();
            hotMgr.Init();
        });

        Assert.StartsWith("patched ", Md5Util.Md5SumFile(""));
    }

    [Fact]
    public void The_called_method_is_exactly_the_one_named()
    {
        // An ordinary reflected call would follow the override and give "kitchen 3". CallExactly
        // has to stay with the method of Room.
        var shared = typeof(Room).GetMethod(nameof(Room.Name))!;
        Assert.Equal("room 3", GameMethods.CallExactly(shared, new Kitchen(), [3]));
    }

    [Fact]
    public void Slots_can_be_filled_and_emptied_by_hand()
    {
        // Room.Name takes a number and needs an instance, so it does not fit a static method that
        // takes a text.
        Assert.False(hotMgr.ReplaceFunc(typeof(Md5Util), "Md5SumFile", typeof(Room).GetMethod(nameof(Room.Name))));
        Assert.False(hotMgr.ReplaceFunc(typeof(Md5Util), "NoSuchMethod", null));
        // Null empties the slot, and the game's own method answers again.
        Assert.True(hotMgr.ReplaceFunc(typeof(Md5Util), "Md5SumFile", null));
        Assert.Equal("", Md5Util.Md5SumFile(""));
    }

    /// <summary>
    /// A replacement for an instance method is static and takes the object as its first parameter.
    /// </summary>
    static System.Numerics.Vector3 Evaluate(BezierCurve2 self, float t) => new(-1, 0, 0);

    static string Md5SumFile(string fileName) => "by hand";

    class Room
    {
        public virtual string Name(int number) => "room " + number;
    }

    sealed class Kitchen : Room
    {
        public override string Name(int number) => "kitchen " + number;
    }
}
