using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Checks whether the registration has reached a certain state.</summary>
public sealed class IsRegistrationState : Unit
{
    public IsRegistrationState()
    {
        var value = AddValueInput<LegalProcessState>("Value");
        var state = AddValueInput("State", LegalProcessState.Completed);
        AddValueOutput("result", () => value.Value == state.Value);
    }
}
