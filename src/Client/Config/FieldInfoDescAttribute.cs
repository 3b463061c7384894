/// <summary>How a tool that edits the build configuration shows a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class FieldInfoDescAttribute(string title, bool notInApkName = false) : Attribute
{
    public string Title { get; } = title;

    /// <summary>The field's value is no part of the package's name.</summary>
    public bool NotInApkName { get; } = notInApkName;
}
