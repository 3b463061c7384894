/*
 * Checks that woven classes behave as written while their slots are empty and hand their calls to
 * a patch once a slot is filled. A test writes the patch as a static local function, and Fill
 * wraps it in a DelegateBridge and puts it into the static slot field of Sample. The test then
 * calls Sample as usual and looks at results, by-reference arguments and exceptions. Dispose
 * empties the slots again. Other tests read the slot names and fields by reflection.
 */
using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Orvex;

namespace Kettlehelm.Tests;

/// <summary>Runs classes that went through the build step, with and without a patch in their slots.</summary>
public sealed class PatchSlotTests : IDisposable
{
    /// <summary>
    /// 60 is Instance 4 + Static 8 + Public 16 + NonPublic 32, so a slot is found whatever its
    /// visibility.
    /// </summary>
    const BindingFlags Anything = (BindingFlags)60;
    readonly List<FieldInfo> filled = [];

    /// <summary>
    /// Slots are static and outlive the test object, so a patch left in one would leak into the
    /// next test.
    /// </summary>
    public void Dispose() => filled.ForEach(slot => slot.SetValue(null, null));

    [Fact]
    public void Methods_without_a_patch_run_as_written()
    {
        var sample = new Sample { Title = "new" };
        var index = 1;
        var number = 4;

        Assert.Equal(("above", 1, 6), (sample.Origin, sample.Start, sample.Seed));
        Assert.Equal("Sample new", ((INamed)sample).FullName);
        Assert.Equal("b", sample.Pick(["a", "b"], ref index, out var text));
        Assert.Equal("own", text);
        sample.Count(ref number);
        Assert.Equal(5, number);
        Assert.Equal(12, sample.Total([1, 2]));
        Assert.Equal(3, sample.Open());
        Assert.Equal(6, sample.Numbers().First());
        Assert.Equal(3, ((SampleBase)sample).Weigh(new Vector3(1, 2, 0)));
    }

    [Fact]
    public void Overloads_are_numbered_by_parameter_count_and_then_by_result()
    {
        string SlotOf(params Type[] parameters) =>
            (string)
                typeof(Sample)
                    .GetMethod("Find", parameters)!
                    .GetCustomAttributesData()
                    .Single(data => data.AttributeType.Name == "SlotAttribute")
                    .ConstructorArguments[0]
                    .Value!;

        // One parameter comes before two. The other overloads tie with two parameters each, and
        // there the bool result comes before the int. An out parameter has a by-reference type in
        // reflection, hence MakeByRefType.
        Assert.Equal("__Hotfix_Find_0", SlotOf(typeof(string)));
        Assert.Equal("__Hotfix_Find_1", SlotOf(typeof(List<int>), typeof(int).MakeByRefType()));
        Assert.Equal("__Hotfix_Find_2", SlotOf(typeof(int), typeof(int)));
    }

    [Fact]
    public void A_patch_gets_the_object_and_the_arguments_and_gives_the_result()
    {
        // Each patch takes the object as its first parameter, then the method's own arguments.
        // Weigh gets its vector inside a RefOutParam, although the caller passes a plain value.
        static int Find(Sample self, int a, int b) => self.Seed * a * b;
        static DayOfWeek? Day(Sample self, DateTime date) => null;
        static string Title(Sample self) => "patched";
        static string FullName(Sample self) => self.Title + "!";
        static int Weigh(Sample self, RefOutParam<Vector3> size) => (int)size.value.Z;
        static Task<string> Later(Sample self, string text) => Task.FromResult("at once");
        Fill("__Hotfix_Find_2", Find);
        Fill("__Hotfix_Day", Day);
        Fill("__Hotfix_get_Title", Title);
        Fill("__Hotfix_INamed.get_FullName", FullName);
        Fill("__Hotfix_Weigh", Weigh);
        Fill("__Hotfix_Later", Later);

        var sample = new Sample();
        // Seed is 6 in a new Sample, so the patch gives 6 * 2 * 3 = 36.
        Assert.Equal(36, sample.Find(2, 3));
        Assert.Null(sample.Day(default));
        // The FullName patch reads self.Title, which is patched too, so patched code runs into
        // other patches.
        Assert.Equal("patched!", ((INamed)sample).FullName);
        Assert.Equal(9, sample.Weigh(new Vector3(1, 2, 9)));
        Assert.True(sample.Later("").IsCompletedSuccessfully);
    }

    [Fact]
    public void By_reference_arguments_come_back_to_the_caller()
    {
        static bool Find(Sample self, List<int> ids, RefOutParam<int> id)
        {
            id.value += 7;
            return false;
        }
        // A patch may take a by-reference argument as a real ref, as here, or wrapped in a
        // RefOutParam, as Find does above.
        static void Count(Sample self, ref int number) => number *= 3;
        Fill("__Hotfix_Find_1", Find);
        Fill("__Hotfix_Count", Count);

        var found = 100;
        var number = 4;
        Assert.False(new Sample().Find([], out found));
        new Sample().Count(ref number);

        // The 100 in found never reaches the patch: an out argument starts at its default, so 0 +
        // 7 = 7. The ref argument does arrive, so 4 * 3 = 12.
        Assert.Equal((7, 12), (found, number));
    }

    [Fact]
    public void A_generic_method_and_one_with_hidden_types_hand_over_one_list()
    {
        // The list holds the object at 0 and the three arguments at 1 to 3. Its count of 4 after
        // the first choice "a" makes "a4", and values set in the RefOutParam items return to the
        // caller.
        static string Pick(List<object> all)
        {
            ((RefOutParam<int>)all[2]).value = 8;
            ((RefOutParam<string>)all[3]).value = "patch";
            return ((string[])all[1])[0] + all.Count;
        }
        static object Hidden(List<object> all) => all[1];
        Fill("__Hotfix_Pick", Pick);
        Fill("__Hotfix_Hidden", Hidden);

        var index = 1;
        Assert.Equal("a4", new Sample().Pick(["a", "b"], ref index, out var text));
        Assert.Equal((8, "patch"), (index, text));
        Assert.Equal(3, new Sample().Open());
    }

    [Fact]
    public void A_patched_constructor_runs_after_the_fields_and_the_base()
    {
        // The text is put together when Changed is raised, not when the constructor runs. Start is
        // still 0 although 4 was passed, which shows that the patch took the place of the
        // constructor's body, while Origin was already set.
        static void Constructed(Sample self, int start) =>
            self.Changed += () => throw new FormatException($"{self.Origin} {self.Seed} {self.Start} {start}");
        Fill("_c__Hotfix_ctor_1", Constructed);

        Assert.Equal("above 5 0 4", Assert.Throws<FormatException>(() => new Sample(4).Numbers().Count()).Message);
    }

    [Fact]
    public void An_error_of_the_patch_reaches_the_caller_as_it_is()
    {
        // For an empty reason the patch returns a boxed 5, which does not fit the method's result
        // type, so the caller gets an InvalidCastException.
        static object Fail(string reason) => reason != "" ? throw new FormatException(reason) : 5;
        Fill("__Hotfix_Fail", Fail);

        Assert.Equal("x", Assert.Throws<FormatException>(() => Sample.Fail("x")).Message);
        Assert.Throws<InvalidCastException>(() => Sample.Fail(""));
    }

    [Fact]
    public void Line_numbers_survive()
    {
        var error = Assert.Throws<InvalidOperationException>(() => Sample.Fail("own"));

        var frame = new StackTrace(error, true).GetFrame(0)!;
        // Needs the symbols of the woven assembly and the source file at its recorded path. Line
        // numbers start at 1 and ElementAt at 0, hence the subtraction.
        var line = File.ReadLines(frame.GetFileName()!).ElementAt(frame.GetFileLineNumber() - 1);
        Assert.Contains("throw new InvalidOperationException", line);
    }

    /// <summary>
    /// The names are in reflection's form: `1 marks one type parameter and + a nested class. An
    /// empty string means that the class has no slot field.
    /// </summary>
    [Theory]
    [InlineData("SampleComponent", "__Hotfix_Value")]
    [InlineData("Outer", "_c__Hotfix_ctor")]
    [InlineData("UnpatchedSample", "")]
    [InlineData("ConfSample", "")]
    [InlineData("GenericSample`1", "")]
    [InlineData("SampleAttribute", "")]
    [InlineData("SampleStruct", "")]
    [InlineData("Outer+Nested", "")]
    [InlineData("Framework.InNamespace", "")]
    public void Only_global_classes_that_are_not_listed_have_slots(string type, string slots)
    {
        var found = typeof(Sample)
            .Assembly.GetType(type, true)!
            .GetFields(Anything)
            .Select(field => field.Name)
            .Where(name => name.Contains("__Hotfix_"));
        Assert.Equal(slots, string.Join(' ', found));
    }

    void Fill(string slot, Delegate patch)
    {
        // An unknown slot name throws, since otherwise a misspelt one would leave the method
        // unpatched. The bridge gets only the method and not the delegate's target, so a patch
        // can't capture variables of its test.
        var field = typeof(Sample).GetField(slot, Anything) ?? throw new ArgumentException($"no slot {slot}");
        filled.Add(field);
        field.SetValue(null, new DelegateBridge(patch.Method));
    }
}
