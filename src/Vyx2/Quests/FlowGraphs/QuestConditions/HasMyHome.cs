using Vyx2.Account;

namespace Vyx2.Quests;

/// <summary>Provides whether the player has a home.</summary>
public sealed class HasMyHome : Unit
{
    public HasMyHome() => AddValueOutput("Value", () => MyProfile.Instance.Attributes is { HasMyHome: true });
}
