/*
 * Takes the place of xUnit's own way to run a test: RunAsync hands the names of class and method
 * to Seat.Play, awaits the outcome and reports it on the message bus. Only a skipped journey goes
 * through the base class, so the constructor arguments, aggregator and cancellation matter to that
 * one alone.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Kettlehelm.Journeys;

/// <summary>A journey as the test runner sees it: has it played at a seat, and tells how it ended.</summary>
public sealed class JourneyCase : XunitTestCase
{
    [Obsolete("For the test runner, which fills it afterwards.")]
    public JourneyCase() { }

    public JourneyCase(IMessageSink diagnostics, ITestMethod method)
        : base(diagnostics, TestMethodDisplay.ClassAndMethod, TestMethodDisplayOptions.None, method) { }

    public override async Task<RunSummary> RunAsync(
        IMessageSink diagnostics,
        IMessageBus bus,
        object[] constructorArguments,
        ExceptionAggregator aggregator,
        CancellationTokenSource cancellation
    )
    {
        if (SkipReason is not null)
            return await base.RunAsync(diagnostics, bus, constructorArguments, aggregator, cancellation);
        var test = new XunitTest(this, DisplayName);
        // The messages nest: the case opens before its test and closes after it.
        bus.QueueMessage(new TestCaseStarting(this));
        bus.QueueMessage(new TestStarting(test));
        var (failure, seconds) = await Seat.Play(TestMethod.TestClass.Class.Name, Method.Name);
        var failed = failure is null ? 0 : 1;
        // The arrays describe one exception between them, entry by entry; the parent index -1 says
        // that no other encloses it.
        bus.QueueMessage(
            failure is null
                ? new TestPassed(test, seconds, "")
                : new TestFailed(test, seconds, "", [typeof(XunitException).FullName], [failure], [""], [-1])
        );
        bus.QueueMessage(new TestFinished(test, seconds, ""));
        bus.QueueMessage(new TestCaseFinished(this, seconds, 1, failed, 0));
        return new RunSummary
        {
            Total = 1,
            Failed = failed,
            Time = seconds,
        };
    }
}
