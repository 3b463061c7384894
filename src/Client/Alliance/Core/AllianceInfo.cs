/// <summary>An alliance as its members see it.</summary>
public class AllianceInfo
{
    public long Id;
    public string Name = "";
}
