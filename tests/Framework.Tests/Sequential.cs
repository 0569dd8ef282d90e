// The engine allows one machine a process, and the system keeps state in static members.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
