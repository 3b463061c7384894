using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Stage")]
[assembly: InternalsVisibleTo("Benchmarks")]
[assembly: InternalsVisibleTo("Client.Tests")]
[assembly: InternalsVisibleTo("Gallery")]
[assembly: InternalsVisibleTo("Journeys")]
