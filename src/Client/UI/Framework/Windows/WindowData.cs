namespace Orvex.UI;

public enum AlignType
{
    Center,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
    None,
}

/// <summary>What a navigator knows of one window id.</summary>
public class WindowData
{
    internal const int Closed = -1;
    internal const int Loading = 0;
    internal const int Preparing = 1;
    internal const int Open = 2;

    public int Id;

    /// <summary>Opening a window hides the open ones of its group whose level is not lower.</summary>
    public int Level = 1;
    public int LevelGroup = 1;
    public int State = Closed;
    public string? ResourceId;
    public string? ResourcePath;

    /// <summary>The class to make, the member ids of a group, or, once it was asked for, the window itself.</summary>
    public object? Content;
    public object? Data;
    public AlignType Align;
    public bool HasModal;

    /// <summary>Never hidden by another window's opening.</summary>
    public bool ManualCloseOnly;
    public bool ModalAutoHide;

    /// <summary>Where the next opening shows the window instead of in the navigator's container.</summary>
    public Transform? Parent;
    public int[]? FullList;
    public ListCollection<int>? OpenList;
    public bool isHot;
    public string? hotClassName;

    public bool IsOpen => State == Open;
    public bool IsLoading => State == Loading;
    public bool IsPreparing => State == Preparing;
    public bool IsActive => State >= Loading;

    public virtual void Inject(
        int id,
        object? content,
        AlignType align,
        bool hasModal,
        bool modalAutoHide,
        bool manualCloseOnly,
        string? resourceId,
        string? resourcePath,
        int level,
        bool isHot,
        string? hotClassName
    )
    {
        Id = id;
        Content = content;
        Align = align;
        Level = level;
        HasModal = hasModal;
        ModalAutoHide = modalAutoHide;
        ManualCloseOnly = manualCloseOnly;
        ResourceId = resourceId;
        ResourcePath = resourcePath;
        this.isHot = isHot;
        this.hotClassName = hotClassName;
        if (content is int[] members)
        {
            FullList = members;
            OpenList = new();
        }
    }
}

/// <summary>What a group window gets when it is opened for one of its members.</summary>
public sealed class WindowGroupData
{
    public int SelectedId;
    public object? Data;
}

/// <summary>A window whose pages are other windows.</summary>
public interface IWindowGroup
{
    ListCollection<int>? DataProvider { get; set; }
}

/// <summary>Shows how far a window's template has come.</summary>
public interface ILoading : IView
{
    void onLoading(float progress, string message);
}
