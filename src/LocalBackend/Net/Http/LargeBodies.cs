namespace LocalBackend.Net;

/// <summary>Limits the number of large bodies that a player sends at once, because each is kept in memory until it is complete.</summary>
internal sealed class LargeBodies
{
    private const int AtOnce = 4;

    private readonly Dictionary<string, int> underWay = [];

    /// <summary>Counts a new body. Returns false if the player is already sending as many as allowed.</summary>
    public bool TryBegin(string profileId)
    {
        lock (underWay)
        {
            var count = underWay.GetValueOrDefault(profileId);
            if (count < AtOnce)
                underWay[profileId] = count + 1;
            return count < AtOnce;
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
