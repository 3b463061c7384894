namespace Kettlehelm.Content.Build;

/// <summary>The kinds of names by which code and sources refer to other content.</summary>
public enum NameKind
{
    /// <summary>A key of the text table.</summary>
    Text,

    /// <summary>A sprite as "icon set/sprite".</summary>
    Sprite,

    /// <summary>A sound or music file without its extension.</summary>
    Sound,

    /// <summary>A jointed figure with its animations.</summary>
    Figure,

    /// <summary>A UI or scene object template.</summary>
    Template,

    /// <summary>A battle effect.</summary>
    Effect,
}
