public enum AllianceInfoType
{
    None,
    War,
}

public partial class Window_AllianceInfoScript
{
    public struct Param
    {
        public long AllianceId;
        public AllianceInfoType AllianceInfoType;

        /// <summary>The war points, for the war's form of the window.</summary>
        public int Energy;
    }
}
