using System.Globalization;
using Kettlehelm.Journeys;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
try
{
    var words = Options.Read(args);
    return words switch
    {
        [Seat.Command] => Seat.Serve(),
        ["unopened"] => Album.PrintUnopened(),
        ["random"] => Outing.Report([typeof(RandomPlayer).GetMethod(nameof(RandomPlayer.Plays))!]),
        [] => Outing.Report(Outing.Find("")),
        _ => Outing.Report([.. words.SelectMany(Outing.Find).Distinct()]),
    };
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
