using Vyx2.Account;

namespace Vyx2.Quests;

/// <summary>Provides the player's profile id to a flow graph.</summary>
public sealed class ProfileGuid : Unit
{
    public ProfileGuid() => AddValueOutput("Guid", static () => Current.Profile?.Id ?? "");
}
