/*
 * Adds buttons that create test players to the login screen while it loads, but only in a run
 * where the switch is on. AreOn must be set before Install is called, because Install reads it
 * once and binds nothing when it is false.
 */
using System.Numerics;
using Engine.UI;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Gives access to test players and cheats. It is off unless the program was started for development.</summary>
public static class DeveloperTools
{
    private static readonly StaticState<bool> Switch = new(() => false);

    public static bool AreOn
    {
        get => Switch.Value;
        set => Switch.Value = value;
    }

    public static void Install()
    {
        if (!AreOn)
            return;

        EventBus.Instance.BindToEvent<SupportEvent>(e =>
        {
            if (e is { Type: SupportEventType.UI_Loaded, EventObject: UILoadable { Id: LoginScreenPresenter.VIEW_ID } screen })
                AddTestUserButtons(screen);
        });
    }

    private static void AddTestUserButtons(UILoadable loginScreen)
    {
        var holder = App.Resources.Load<Template>("templates/developer/TestUserButtons").Instantiate(loginScreen.Transform);
        // The first button of the template, active or not, is the pattern for both copies. The
        // second copy is moved right by the pattern's width plus a gap of 12.
        var pattern = holder.GetAllInChildren<Button>(includeInactive: true)[0];
        InstantUserCreationHelper.GenerateTestUserButton("Girl", holder, pattern, Vector2.Zero, holder.Transform);
        InstantUserCreationHelper.GenerateTestUserButton("Boy", holder, pattern, new Vector2(pattern.RectTransform.Width + 12f, 0f), holder.Transform);
    }
}
