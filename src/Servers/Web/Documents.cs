using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.StaticFiles;
using Microsoft.Extensions.FileProviders;

namespace Kettlehelm.Servers.Web;

/// <summary>The content that games fetch, and the notices that somebody may lay into the data folder.</summary>
static class Documents
{
    public static void Map(WebApplication web, ServerSettings settings)
    {
        var content = Path.Combine(settings.ContentFolder, "server");
        if (Directory.Exists(content))
            Serve(web, content, "");
        Serve(web, Directory.CreateDirectory(Path.Combine(settings.DataFolder, "notice")).FullName, "/notice");
    }

    static void Serve(WebApplication web, string folder, string address) =>
        web.UseStaticFiles(
            new StaticFileOptions
            {
                FileProvider = new PhysicalFileProvider(folder),
                RequestPath = address,
                ContentTypeProvider = new FileExtensionContentTypeProvider(),
                ServeUnknownFileTypes = true,
                OnPrepareResponse = file => file.Context.Response.Headers.CacheControl = "no-cache",
            }
        );
}
