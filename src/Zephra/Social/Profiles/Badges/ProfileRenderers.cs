namespace Zephra.Social;

/// <summary>
/// The renderers of one type, by the players whom they show. The sets are reused, because scrolling lists register and deregister renderers
/// all the time.
/// </summary>
internal sealed class ProfileRenderers<T>
    where T : class, IProfileParameterRenderer
{
    private readonly Dictionary<string, HashSet<T>> byProfile = [];
    private readonly Dictionary<T, string> profiles = [];
    private readonly Stack<HashSet<T>> pool = [];

    /// <summary>Registers a renderer. Gives the id of the player whom it shows, or null if it shows nobody.</summary>
    public string? Add(T? renderer)
    {
        if (IsGone(renderer))
        {
            Log.Error("There is nothing that could show a status");
            return null;
        }

        Remove(renderer);
        if (renderer!.GetProfileId() is not { Length: > 0 } profileId)
            return null;

        if (!byProfile.TryGetValue(profileId, out var set))
            byProfile[profileId] = set = pool.TryPop(out var spare) ? spare : [];
        set.Add(renderer);
        return profiles[renderer] = profileId;
    }

    /// <summary>Removes a renderer, even if it shows another player by now or nobody.</summary>
    public void Remove(T? renderer)
    {
        if (renderer is null)
        {
            Log.Error("There is nothing that could stop to show a status");
            return;
        }

        if (!profiles.Remove(renderer, out var profileId))
            return;

        var set = byProfile[profileId];
        if (set.Remove(renderer) && set.Count == 0)
        {
            byProfile.Remove(profileId);
            pool.Push(set);
        }
    }

    public void Render<TState>(string profileId, TState state, Action<T, TState> render)
    {
        if (!byProfile.TryGetValue(profileId, out var set))
            return;

        foreach (var renderer in set.ToArray())
        {
            if (IsGone(renderer))
                Remove(renderer);
            else
                render(renderer, state);
        }
    }

    private static bool IsGone(T? renderer) => renderer is null || (renderer is Component component && !component.IsAlive());
}
