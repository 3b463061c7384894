/// <summary>A template, and how many copies of it are to be made ahead.</summary>
public class NeedCacheAssetItem
{
    public AssetType AssetType;
    public string FileName = "";
    public int UseCount;
}
