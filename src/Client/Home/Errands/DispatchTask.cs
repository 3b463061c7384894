/// <summary>An errand.</summary>
public class DispatchTask
{
    /// <summary>The ids of those who were sent.</summary>
    public List<int> Heroes = [];
}
