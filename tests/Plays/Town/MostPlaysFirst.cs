using System.Reflection;
using Plays.Creations;
using Plays.Quests;
using Plays.Rewards;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCollectionOrderer("Plays.MostPlaysFirst", "Plays")]

namespace Plays;

/// <summary>Begins with the classes that take longest, so that none of them is left alone at the end.</summary>
public sealed class MostPlaysFirst : ITestCollectionOrderer
{
    /// <summary>A whole story, or a tour with all its detours, lasts as long as several other plays.</summary>
    private static readonly Type[] Longest =
    [
        typeof(FirstMinutePlays), typeof(SeasonStoryPlays), typeof(NoticePlays), typeof(TourDetourPlays), typeof(MidnightPlays), typeof(CalendarPlays), typeof(PuzzlePlays), typeof(HomeGuestPlays),
    ];

    private static readonly Dictionary<string, int> Plays = typeof(MostPlaysFirst).Assembly.GetTypes().ToDictionary(type => type.FullName!, CountPlays);

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(collection => collection.DisplayName.Split(' ').Max(word => Plays.GetValueOrDefault(word)));

    private static int CountPlays(Type type) => Longest.Contains(type)
        ? int.MaxValue
        : type.GetMethods().Where(method => method.IsDefined(typeof(FactAttribute), inherit: false)).Sum(method => Math.Max(1, method.GetCustomAttributes<DataAttribute>().Count()));
}
