/*
 * Serves two folders as static files: the game's content at the root and the notices under
 * /notice. The document of versions takes another way: a middleware catches its path and sends it
 * through SendVersions, which puts in the ports in use.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.StaticFiles;
using Microsoft.Extensions.FileProviders;

namespace Kettlehelm.Servers.Web;

/// <summary>The content that games fetch, and the notices that somebody may lay into the data folder.</summary>
static class Documents
{
    const string Versions = "/ClientSetting.xml";

    public static void Map(WebApplication web, ServerSettings settings, Func<(int Lobby, int Content)> ports)
    {
        var content = Path.Combine(settings.ContentFolder, "server");
        // This must stand before the static files, which would send the document with its ports
        // unchanged. The file and the ports are read anew at each request.
        web.Use(
            (context, next) =>
                context.Request.Path == Versions && File.Exists(content + Versions)
                    ? SendVersions(context.Response, File.ReadAllText(content + Versions), ports())
                    : next(context)
        );
        // PhysicalFileProvider throws when its folder is missing, so absent content is passed
        // over, while the folder for notices is created.
        if (Directory.Exists(content))
            Serve(web, content, "");
        Serve(web, Directory.CreateDirectory(Path.Combine(settings.DataFolder, "notice")).FullName, "/notice");
    }

    /// <summary>Where the document names this machine's usual ports, it must lead to those that these servers really have.</summary>
    static Task SendVersions(HttpResponse response, string document, (int Lobby, int Content) ports)
    {
        // Fresh settings hold the default ports, which are the ones looked for in the document.
        var usual = new ServerSettings();
        response.Headers.CacheControl = "no-cache";
        response.ContentType = "text/xml";
        return response.WriteAsync(
            document.Replace(Here(usual.LobbyPort), Here(ports.Lobby)).Replace(Here(usual.ContentPort), Here(ports.Content))
        );

        // The closing slash ends the number, so that port 80 isn't found within 8080.
        static string Here(int port) => $"//127.0.0.1:{port}/";
    }

    /// <summary>
    /// Files with an unknown extension are served too, where the middleware would otherwise pass
    /// them by. With no-cache a client has to ask again before it uses its stored copy.
    /// </summary>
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
