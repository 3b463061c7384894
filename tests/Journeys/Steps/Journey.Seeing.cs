using System.Globalization;
using System.Text.RegularExpressions;

namespace Kettlehelm.Journeys;

// What the player sees and reads.
public abstract partial class Journey
{
    /// <summary>Words or a name as a target, to go on with <see cref="Target.Near"/> or <see cref="Target.Number"/>.</summary>
    protected static Target Named(string name) => name;

    /// <summary>Whether it shows right now, in front.</summary>
    protected static bool Sees(Target target) => Visible(target).Count > 0;

    /// <summary>Waits until it shows in front. A toast that the last step has outlasted counts too.</summary>
    protected void See(Target target, float seconds = Patience) =>
        WaitUntil(() => Sees(target) || stillness.Toasts.Any(target.Fits), $"{target} shows", seconds);

    /// <summary>Waits until it doesn't show in front.</summary>
    protected void SeeNo(Target target, float seconds = Patience) => WaitUntil(() => !Sees(target), $"{target} is gone", seconds);

    /// <summary>The words that show on it and in it.</summary>
    protected string Read(Target target)
    {
        See(target);
        var first = Visible(target).FirstOrDefault() ?? throw new JourneyFault($"{target} went before it could be read.");
        return string.Join(
            ' ',
            new Sight().InFront.Where(shown => shown.Words.Length > 0 && shown.Transform.IsBelow(first)).Select(shown => shown.Words)
        );
    }

    /// <summary>The first number in its words: 1200 of "1,200 / 5,000".</summary>
    protected int ReadNumber(Target target)
    {
        var words = Read(target);
        var sign = Regex.Escape(Shown.OneLine($"0{LanguageManager.Instance.Numbers.NumberFormat.NumberGroupSeparator}0")[1..^1]);
        var number = Regex.Match(words, $@"\d{{1,3}}({sign}\d{{3}})+(?!\d)|\d+");
        return number.Success
            ? int.Parse(string.Concat(number.Value.Where(char.IsAsciiDigit)), CultureInfo.InvariantCulture)
            : throw new JourneyFault($"{target} reads \"{words}\", which has no number.");
    }

    /// <summary>Keeps one more picture: of a tab, or of a state that the view's first picture doesn't show.</summary>
    protected void Picture(string name)
    {
        if (Options.TakesPictures)
            Album.Keep(name);
    }

    static List<Transform> Visible(Target target)
    {
        var found = target.Find();
        if (found.Count == 0)
            return found;
        var inFront = new Sight().InFront;
        return found.FindAll(at => inFront.Exists(shown => shown.Transform.IsBelow(at)));
    }
}
