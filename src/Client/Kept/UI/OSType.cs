/*
 * Lists platforms as plain values, with NONE as the default.
 */
namespace Orvex.UI;

public enum OSType
{
    NONE,
    WIN32,
    MAC,
    ANDROID,
    IOS,
    WP,
}
