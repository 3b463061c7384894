/*
 * Makes each discovered journey method a JourneyCase, whose RunAsync plays it; the rest is left to
 * FactDiscoverer.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Kettlehelm.Journeys;

public sealed class JourneyDiscoverer(IMessageSink diagnostics) : FactDiscoverer(diagnostics)
{
    protected override IXunitTestCase CreateTestCase(ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo fact) =>
        new JourneyCase(DiagnosticMessageSink, method);
}
