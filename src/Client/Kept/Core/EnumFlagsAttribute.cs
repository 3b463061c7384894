/// <summary>Marks an enumeration field of a component whose value is a set of flags.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EnumFlagsAttribute : Attribute { }
