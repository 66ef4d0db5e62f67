using Vyx2.Account;
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;

namespace Vyx2.Rooms;

/// <summary>
/// All classes that an action may name. Homes are files made by other players, so no class outside this list is ever created for them.
/// </summary>
public static class RoomActionTypes
{
    private static readonly Type[] Screens = [.. Stands(), typeof(SafetyPopup)];
    private static readonly Type[] Events =
    [
        typeof(ChatroomShopManagerEvent), typeof(OpenFeatureEvent), typeof(PuzzleElementStateChangedEvent),
        typeof(OpenSeasonalHighScoreEvent), typeof(OpenSeasonalProgressViewEvent), typeof(OpenStarGulfViewEvent),
    ];

    private static readonly Type[] Values = [typeof(bool), typeof(int), typeof(float), typeof(string), typeof(ChatroomShopManagerEventType), typeof(OpenFeatureEventType)];

    public enum Kind
    {
        Screen,
        Event,
        Value,
    }

    /// <summary>Finds a class by its bare name. Older files write a namespace before the name and an assembly after it; both are ignored.</summary>
    public static Type? Find(Kind kind, string name)
    {
        var bare = name.Split(',')[0].Split('.', '+')[^1];
        return Array.Find(All(kind), type => type.Name == bare);
    }

    public static Type[] All(Kind kind) => kind switch
    {
        Kind.Screen => Screens,
        Kind.Event => Events,
        _ => Values,
    };

    private static IEnumerable<Type> Stands() => typeof(StandScreen).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(StandScreen)));
}
