using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Kettlehelm.Servers.Web;

/// <summary>What players can read in their browser: answers, support, and what to do with an invitation.</summary>
static class HelpPages
{
    static readonly string Page = Read();

    public static void Map(WebApplication web)
    {
        foreach (var path in (string[])["/help", "/invitation"])
            web.MapGet(path, static () => Results.Content(Page, "text/html; charset=utf-8"));
    }

    static string Read()
    {
        using var stream = typeof(HelpPages).Assembly.GetManifestResourceStream("help.html")!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
