namespace Orvex.UI;

/// <summary>Marks what takes the key of a text. The content build refuses a key that is written there and has no text.</summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Field)]
public sealed class TextKeyAttribute : Attribute;
