namespace LocalBackend.Net;

/// <summary>Limits how many things of one kind each player has under way at once, because they occupy memory until they end.</summary>
internal sealed class LimitPerPlayer(int most)
{
    private readonly Dictionary<string, int> underWay = [];

    /// <summary>Counts one more. Returns false if the player has as many as allowed.</summary>
    public bool TryBegin(string profileId)
    {
        lock (underWay)
        {
            var count = underWay.GetValueOrDefault(profileId);
            if (count < most)
                underWay[profileId] = count + 1;
            return count < most;
        }
    }

    public void End(string profileId)
    {
        lock (underWay)
        {
            if (--underWay[profileId] == 0)
                underWay.Remove(profileId);
        }
    }
}
