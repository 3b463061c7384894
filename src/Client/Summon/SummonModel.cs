/// <summary>The places where heroes are called.</summary>
public class SummonModel : Singleton<SummonModel>
{
    /// <summary>The pool that was used last.</summary>
    public int CurSummonType { get; set; }
}
