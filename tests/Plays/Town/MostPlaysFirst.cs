using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Plays.MostPlaysFirst", "Plays")]

namespace Plays;

/// <summary>Begins with the classes that take longest, so that none of them is left alone at the end.</summary>
public sealed class MostPlaysFirst : ITestCollectionOrderer
{
    private static readonly Dictionary<string, int> Plays = typeof(MostPlaysFirst).Assembly.GetTypes()
        .ToDictionary(type => type.FullName!, type => type.GetMethods().Count(method => method.IsDefined(typeof(FactAttribute), inherit: false)));

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(collection => collection.DisplayName.Split(' ').Max(word => Plays.GetValueOrDefault(word)));
}
