/*
 * Carries one address from request to prepared object and then calls back. An object already in
 * memory is reported at once; otherwise a request goes out, and its status decides between using
 * the kept file, trying again, storing the new bytes or giving up. Each of these ends stores its
 * result in the shared cache through fillAsset, which also reports. An instance holds the address,
 * type and callback of one job, so it serves one job at a time.
 */
using Orvex.Net;

namespace Orvex.Assets;

/// <summary>Prepares the object of one address.</summary>
class ReadyAssetContent
{
    const int downloadErrorTryTimes = 3;

    string httpPath = "";
    CacheAssetType assetType;
    Action<ReadyAssetContent>? onReadAssetFinished;

    static DownloadCacheFileManager Cache => DownloadCacheFileManager.Instance;

    public void ReadyAssets(string httpPath, CacheAssetType assetType, Action<ReadyAssetContent>? onReadAssetFinished)
    {
        this.httpPath = httpPath;
        this.assetType = assetType;
        this.onReadAssetFinished = onReadAssetFinished;
        // The kept length is passed on only if the record is undamaged and ReadFile accepts the
        // file; otherwise null asks for a full download.
        if (Cache.IsCacheAssetInMemory(httpPath))
            Report();
        else
            startDownload(
                Cache.getCacheFileItem(httpPath) is { FileInfo: { IsDamage: false } info }
                && DownloadCacheFileManager.ReadFile(info) is not null
                    ? info.Size
                    : null,
                0
            );
    }

    /// <param name="checkSize">The length of the kept file; when the server announces the same, that one is used.</param>
    void startDownload(long? checkSize, int errorTimes) =>
        HttpRequestManager.Request(
            new WebRequestContext(new WebRequestData { URL = httpPath })
            {
                OnStatusChange = context =>
                {
                    // An error page is no picture.
                    var status =
                        context.Status == WebRequestStatus.Finished && context.Response!.StatusCode >= 400
                            ? WebRequestStatus.Error
                            : context.Status;
                    switch (status)
                    {
                        // The announced length is known before the body is used, so an equal one
                        // stops the response and the kept file is read. Equal length is the whole
                        // test; contents aren't compared.
                        case WebRequestStatus.Response
                            when context.Response is { StatusCode: 200 } && context.Response.ContentLength == checkSize:
                            HttpRequestManager.StopResponse(context);
                            needNotDownload();
                            break;
                        // Gives three attempts in all: errorTimes 0 and 1 start another, and 2
                        // falls through to the next case.
                        case WebRequestStatus.Error when errorTimes + 1 < downloadErrorTryTimes:
                            startDownload(checkSize, errorTimes + 1);
                            break;
                        case WebRequestStatus.Error:
                            downloadFileError();
                            break;
                        case WebRequestStatus.Finished:
                            downloadFileFinished(context.ResponseData!.Bytes);
                            break;
                    }
                },
            }
        );

    void needNotDownload()
    {
        // The item exists, since the length that matched was taken from it.
        var info = Cache.getCacheFileItem(httpPath)!.FileInfo;
        fillAsset(info.FileName, DownloadCacheFileManager.ReadFile(info));
    }

    void downloadFileFinished(byte[] bytes)
    {
        var info = CacheFileInfo.Of(httpPath, bytes.Length, isDamage: false);
        try
        {
            DownloadCacheFileManager.WriteFile(info, bytes);
        }
        catch (Exception e)
        {
            EventHelper.DoException(e);
            // The bytes still serve this time, but the mark keeps the record from being used as a
            // kept file later.
            info.IsDamage = true;
        }
        // Must come before fillAsset, which fills only an item that exists, and this call replaces
        // the item with an empty one.
        Cache.addCacheFileInfo(info);
        fillAsset(info.FileName, bytes);
    }

    void downloadFileError()
    {
        // Enters a record even for a failure, so that fillAsset has an item to mark and the cache
        // knows the address as done.
        Cache.addCacheFileInfo(CacheFileInfo.Of(httpPath, 0, isDamage: true));
        fillAsset("", null);
    }

    void fillAsset(string name, byte[]? bytes)
    {
        // Without bytes, or for a type other than Texture, the item is marked as filled with null.
        Cache.fillAsset(httpPath, bytes is not null && assetType == CacheAssetType.Texture ? Texture.Decode(bytes, name) : null);
        Report();
    }

    void Report() => EventHelper.Instance.Do(onReadAssetFinished, this);
}
