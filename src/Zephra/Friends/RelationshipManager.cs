namespace Zephra.Friends;

/// <summary>The player's friends, requests and blocks.</summary>
public sealed class RelationshipManager
{
    public void Reset()
    {
    }
}
