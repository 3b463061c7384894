using System.Text;

namespace Orvex.Engine;

/// <summary>Where a line may end. Latin and Korean texts break at blanks and hyphens, Chinese and Japanese ones almost anywhere.</summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．・：；？！）」』】》〉〕］｝％ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…,.!?:;)]}%»”’";
    const string SetApart = "?!:;»%";
    const string NeverLast = "（「『【《〈〔［｛￥＄([{«“‘$€£";

    public static bool Between(Rune before, Rune after)
    {
        // French has a blank before them, which must not end the line.
        if (before.Value == ' ' && Has(SetApart, after))
            return false;
        if (before.Value is ' ' or '\u200B' or '\u3000' or SpriteMark || after.Value == SpriteMark)
            return true;
        if (before.Value is '-' or '\u2013' or '\u2014')
            return !Rune.IsDigit(after) && !Rune.IsWhiteSpace(after);
        return (IsIdeograph(before) || IsIdeograph(after)) && after.Value != ' ' && !Has(NeverFirst, after) && !Has(NeverLast, before);
    }

    const int SpriteMark = 0xFFFC;

    static bool Has(string set, Rune rune) => rune.IsBmp && set.Contains((char)rune.Value);

    static bool IsIdeograph(Rune rune) =>
        rune.Value is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF01 and <= 0xFF60 or >= 0x20000 and <= 0x3FFFF;
}
