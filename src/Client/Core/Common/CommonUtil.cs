/// <summary>Small services that many windows share.</summary>
public static partial class CommonUtil
{
    /// <summary>Every path of a file that came with the program passes here before it is opened.</summary>
    public static string GetOSFilePath(string filePath) => filePath;
}
