using System.Globalization;

namespace Kettlehelm;

/// <summary>For what a player must read before the game knows which language they have chosen.</summary>
static class SystemLanguage
{
    public static string Choose(string english, string german, string french, string spanish) =>
        CultureInfo.CurrentUICulture.TwoLetterISOLanguageName switch
        {
            "de" => german,
            "fr" => french,
            "es" => spanish,
            _ => english,
        };
}
