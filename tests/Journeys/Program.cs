/*
 * Turns the command-line words into one action and its exit code: the first pattern that fits
 * decides, other words are each looked up as journeys and run once without duplicates, and an
 * ArgumentException prints its message and yields 2.
 */
using Kettlehelm.Journeys;

try
{
    var words = Options.Read(args);
    return words switch
    {
        [Seat.Command] => Seat.Serve(),
        [SecondMachine.Command, var journeys, var album, var folder, var port] => SecondMachine.Serve(journeys, album, folder, port),
        ["window", var window] => Visit.To(window),
        ["unopened"] => Album.PrintUnopened(),
        ["random"] => Outing.Report([typeof(RandomPlayer).GetMethod(nameof(RandomPlayer.Plays))!]),
        ["month"] => Outing.Report([typeof(MonthPlayer).GetMethod(nameof(MonthPlayer.Plays))!]),
        ["evening", var day] => PlayOn(day),
        [] => Outing.Report(Outing.Find("")),
        _ => Outing.Report([.. words.SelectMany(Outing.Find).Distinct()]),
    };
}
catch (ArgumentException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}

static int PlayOn(string evening)
{
    if (evening == "back")
        RealGame.GiveBack();
    else
        Evenings.HandOver(int.TryParse(evening, out var day) ? day : throw new ArgumentException("Which evening? Say its day, or back."));
    return 0;
}
