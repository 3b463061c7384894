/// <summary>Additional content that is downloaded together; lower orders come first.</summary>
public class DownLoadBlob
{
    public int order;
    public readonly List<string> _filelist = [];

    public void Clear() => _filelist.Clear();
}
