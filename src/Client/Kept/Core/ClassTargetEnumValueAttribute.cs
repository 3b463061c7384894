/// <summary>Base of attributes that name the enumeration value a class stands for.</summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class ClassTargetEnumValueAttribute : Attribute
{
    Enum? targetEnumValue;

    public Enum TargetEnumValue => targetEnumValue!;

    protected void setEnum(Enum value) => targetEnumValue = value;
}
