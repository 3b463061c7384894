/*
 * Checks the enum helpers: splitting and testing flags, finding members by name, and reading
 * attributes from members and classes. `Flags` is made for these tests, while `TestEnumType`
 * belongs to the helper that looks up tagged classes.
 */
using System.ComponentModel;
using TestEnumType = ClassTargetEnumValueHelper.TestEnumType;

public class EnumTests
{
    [Fact]
    public void Flags_form_a_set()
    {
        // Flags come out in ascending order and zero is not listed as one. `HasFlag` wants all the
        // asked bits, so asking for none is true, and having only `Four` of `Two | Four` is not
        // enough.
        Assert.Equal([Flags.Two, Flags.Eight], EnumFlagsHelper.GetFlags(Flags.Two | Flags.Eight));
        Assert.Empty(EnumFlagsHelper.GetFlags(Flags.None));
        Assert.True(EnumFlagsHelper.HasFlag(Flags.Two | Flags.Eight, Flags.None));
        Assert.False(EnumFlagsHelper.HasFlag(Flags.One | Flags.Four, Flags.Two | Flags.Four));
        Assert.Equal(Flags.One, EnumFlagsHelper.RemoveFlag(Flags.One | Flags.Two, Flags.Two));
        Assert.Equal(Flags.Top, Assert.Single(EnumFlagsHelper.GetFlags(Flags.Top)));
    }

    [Fact]
    public void Members_are_found_by_name()
    {
        Assert.Equal(TestEnumType.Two, EnumHelper.GetEnumValues<TestEnumType>("Two"));
        // `GetEnumValues` is strict about case and throws, whereas `Parse` accepts "two".
        Assert.Throws<ArgumentException>(() => EnumHelper.GetEnumValues<TestEnumType>("two"));
        Assert.Equal(TestEnumType.Two, EnumHelper.Parse<TestEnumType>(typeof(TestEnumType), "two"));
        Assert.Equal(["None", "Two"], EnumHelper.GetEnumNamesNoContainsValue(TestEnumType.One));
        // A number without a member has no name and gives null instead of an exception.
        Assert.Null(EnumHelper.GetName(typeof(TestEnumType), 9));
    }

    [Fact]
    public void Members_carry_their_attributes()
    {
        var member = EnumHelper.GetEnumFieldInfo(Flags.Four)!;
        Assert.Equal("four", EnumHelper.GetAttribute<DescriptionAttribute>(member)!.Description);
        // A member without the attribute gives null.
        Assert.Null(EnumHelper.GetAttribute<DescriptionAttribute>(EnumHelper.GetEnumFieldInfo(Flags.One)!));
    }

    [Fact]
    public void Tagged_classes_are_found_by_their_value()
    {
        // The result maps the value held by each attribute to the class that carries it.
        var classes = ClassTargetEnumValueHelper.GetTargetEnumClassType<ClassTargetEnumValueHelper.ClassTestTypeAttribute>();
        Assert.Equal(typeof(ClassTargetEnumValueHelper.TestClass), classes[TestEnumType.One]);
    }

    /// <summary>
    /// The base type is `uint` because `Top` uses the highest bit, which does not fit into a
    /// positive `int`. A helper that converts through `int` with checks would overflow there.
    /// </summary>
    [Flags]
    enum Flags : uint
    {
        None = 0,
        One = 1,
        Two = 2,

        [Description("four")]
        Four = 4,
        Eight = 8,
        Top = 0x80000000,
    }
}
