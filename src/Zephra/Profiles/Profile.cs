namespace Zephra.Profiles;

/// <summary>A player as everyone sees him; there is one object for each profile id.</summary>
public sealed class Profile(string? id) : ObservableObject
{
    private Membership? membership;
    private int level;

    /// <summary>The membership was replaced.</summary>
    public event Action? OnMembershipUpdated;

    public string? Id { get; } = id;

    public string? Name { get; set; }

    public string? Country { get; set; }

    /// <summary>Language and country, as in "en-US".</summary>
    public string? Culture { get; set; }

    public int Level
    {
        get => level;
        set => SetField(ref level, value);
    }

    public Membership? Membership
    {
        get => membership;
        set
        {
            if (SetField(ref membership, value))
                OnMembershipUpdated?.Invoke();
        }
    }

    public void Reset()
    {
    }
}
