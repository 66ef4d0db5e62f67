using System.Collections.Concurrent;

namespace LocalBackend.Rooms;

/// <summary>
/// Knows the one place that is kept free for each player until he comes somewhere. Other places that he asks for meanwhile are his only if they are still
/// free when he comes. Otherwise players who never come could fill all rooms and games.
/// </summary>
internal sealed class AwaitedPlaces
{
    private const int MostRemembered = 10_000;

    private readonly ConcurrentDictionary<string, object> places = [];

    public void Await(string profileId, object place)
    {
        if (places.Count >= MostRemembered)
            places.Clear();
        places.TryAdd(profileId, place);
    }

    public bool IsAwaitedAt(string profileId, object place) => places.GetValueOrDefault(profileId) == place;

    public void Come(string profileId) => places.TryRemove(profileId, out _);
}
