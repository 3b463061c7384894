/*
 * Prints the sound report if the first argument is "sounds", with the remaining ones as its
 * places, and otherwise hands all arguments to BenchmarkDotNet.
 */
using BenchmarkDotNet.Running;

if (args is ["sounds", .. var places])
    SoundReport.Print(places);
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
