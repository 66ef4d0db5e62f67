using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Whether a registration has come to that point.</summary>
public sealed class IsRegistrationState : Unit
{
    public IsRegistrationState()
    {
        var value = AddValueInput<LegalProcessState>("Value");
        var state = AddValueInput("State", LegalProcessState.Completed);
        AddValueOutput("result", () => value.Value == state.Value);
    }
}
