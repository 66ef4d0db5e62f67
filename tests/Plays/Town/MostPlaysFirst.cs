using System.Reflection;
using Plays.Quests;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCollectionOrderer("Plays.MostPlaysFirst", "Plays")]

namespace Plays;

/// <summary>Begins with the classes that take longest, so that none of them is left alone at the end.</summary>
public sealed class MostPlaysFirst : ITestCollectionOrderer
{
    private static readonly Dictionary<string, int> Plays = typeof(MostPlaysFirst).Assembly.GetTypes().ToDictionary(type => type.FullName!, CountPlays);

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(collection => collection.DisplayName.Split(' ').Max(word => Plays.GetValueOrDefault(word)));

    // A whole story, or a tour with all its detours, lasts as long as several other plays.
    private static int CountPlays(Type type) => type == typeof(SeasonStoryPlays) || type == typeof(TourDetourPlays)
        ? int.MaxValue
        : type.GetMethods().Where(method => method.IsDefined(typeof(FactAttribute), inherit: false)).Sum(method => Math.Max(1, method.GetCustomAttributes<DataAttribute>().Count()));
}
