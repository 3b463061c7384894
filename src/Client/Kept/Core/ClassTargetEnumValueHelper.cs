using System.Reflection;

/// <summary>Finds the classes that are tagged with an enumeration value.</summary>
public static class ClassTargetEnumValueHelper
{
    public enum TestEnumType
    {
        None = 0,
        One = 1,
        Two = 2,
    }

    /// <summary>The game's classes by the value in their attribute of the type. Two classes of one value are an error.</summary>
    public static Dictionary<Enum, Type> GetTargetEnumClassType<T>()
        where T : ClassTargetEnumValueAttribute
    {
        var classes = new Dictionary<Enum, Type>();
        foreach (var type in typeof(ClassTargetEnumValueHelper).Assembly.GetTypes())
        {
            var attribute = type.GetCustomAttributes<T>(false).FirstOrDefault();
            if (attribute != null)
                classes.Add(attribute.TargetEnumValue, type);
        }
        return classes;
    }

    public class ClassTestTypeAttribute : ClassTargetEnumValueAttribute
    {
        public ClassTestTypeAttribute(TestEnumType type) => setEnum(type);
    }

    [ClassTestType(TestEnumType.One)]
    public class TestClass { }
}
