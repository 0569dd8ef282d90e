using Brenquist.Tests;
using Xunit.Sdk;
using Xunit.v3;

// The engine allows one machine a process, and the system keeps state in static members. So tests run one after the other, and in
// the same order everywhere; by itself it would change with the folder in which the project lies.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestCollectionOrderer(typeof(ByName))]
[assembly: TestMethodOrderer(typeof(UnorderedTestMethodOrderer))]
[assembly: TestCaseOrderer(typeof(UnorderedTestCaseOrderer))]

namespace Brenquist.Tests;

/// <summary>Classes of tests, which are collections of their own.</summary>
public sealed class ByName : ITestCollectionOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderBy(collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];
}
