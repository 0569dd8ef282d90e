// The engine allows one machine a process, and the system keeps state in static members.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
