namespace LocalBackend.Net;

/// <summary>Counts the large bodies that are on their way, since all of them stay in memory until the last byte has come.</summary>
internal sealed class LargeBodies
{
    private const int AtOnce = 4;

    private readonly Dictionary<string, int> underWay = [];

    /// <summary>False while the player sends as many as he may.</summary>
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
