/// <summary>Text styles of UI labels, as the style sheet stores them.</summary>
public static class CSS
{
    /// <summary>
    /// The space before the brace is part of the value, since a raw string keeps everything between
    /// its quotes; JSON allows it. The name field repeats the identifier, so renaming a style
    /// touches both places. The size is stored as 0, not as the 18 in the name.
    /// </summary>
    public const string STYLE_BLACK_18_GLOW =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_18_GLOW","fontName":"mnjzy","color":"0.7686275,0.7215686,0.6078432,1","fontSize":"0","fontStyle":"Normal","material":"UI (Material)"}""";

    /// <summary>
    /// The colour is red, green, blue and alpha as fractions of 1, written as one string with
    /// commas and decimal points, so it has to be parsed independently of the device's culture.
    /// </summary>
    public const string STYLE_BLACK_24_NORMAL =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_NORMAL","fontName":"mnjzy","color":"1,0.9686275,0.8470588,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    /// <summary>
    /// A component is the 8-bit value divided by 255: 177 gives 0.6941177 and 14 gives 0.05490196.
    /// </summary>
    public const string STYLE_BLACK_24_RED =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_RED","fontName":"mnjzy","color":"0.6941177,0.05490196,0,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    public const string STYLE_BLACK_24_YELLOW =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_YELLOW","fontName":"mnjzy","color":"0.9490196,0.7411765,0.1137255,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    public const string STYLE_BLACK_24_GREEN =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_GREEN","fontName":"mnjzy","color":"0.02745098,0.9019608,0.2078431,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    /// <summary>
    /// Not quite full white: 254 / 255 gives 0.9960784.
    /// </summary>
    public const string STYLE_BLACK_24_WHITE =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_WHITE","fontName":"mnjzy","color":"0.9960784,0.9960784,0.9960784,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    /// <summary>
    /// The only style here whose alpha is below 1, so its text lets the background through.
    /// </summary>
    public const string STYLE_BLACK_24_PURPLE =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_PURPLE","fontName":"mnjzy","color":"1,0.02962806,0.8851373,0.5333334","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    public const string STYLE_BLACK_24_GRAY =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_GRAY","fontName":"mnjzy","color":"0.7450981,0.7882353,0.8117647,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    public const string STYLE_BLACK_24_BLACK =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_24_BLACK","fontName":"mnjzy","color":"0.3568628,0.3843137,0.4431373,1","fontSize":"24","fontStyle":"Normal","material":"UI (Material)"}""";

    /// <summary>
    /// Differs from the others in font and material. Its colour is plain 1,1,1,1, so the red of the
    /// name doesn't come from this field.
    /// </summary>
    public const string STYLE_BLACK_18_RED_NUMBER =
        """ {"@type":"Framework.Components.Style.StyleSheet+StyleClass","name":"STYLE_BLACK_18_RED_NUMBER","fontName":"redNum","color":"1,1,1,1","fontSize":"0","fontStyle":"Normal","material":"Sprite (Material)"}""";
}
