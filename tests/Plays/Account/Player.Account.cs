using Engine;
using Engine.Input;
using Engine.Text;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Player
{
    public const string Password = "otter42";

    /// <summary>From the stage until he is a guest with an avatar, and on his way to the room.</summary>
    public Player SignsUp(string avatar = "Girl") =>
        Clicks(avatar).Clicks("Next").Types(Name, into: "name").Clicks("That's me!").Finds(() => MyProfile.Instance.HasAttributes);

    /// <summary>As an adult, from the popup that invites a guest to register to the one that welcomes him.</summary>
    public Player Registers() =>
        Clicks("Register now").Clicks("Earlier").Clicks("Next").ChoosesPassword(Password).Clicks("Accept").Sees("Your avatar is yours now").Clicks("OK");

    public Player ChoosesPassword(string password) =>
        Types(password, into: "password").Presses(Key.Tab).Presses(Key.A, KeyModifiers.Control).Types(password).Presses(Key.Enter);

    /// <summary>As a child, from the question for a parent's address until the mail lies there.</summary>
    public Player GivesParentsAddress(string address) => Sees("e-mail address").Types(address).Presses(Key.Enter).Sees("As soon as they say yes").Clicks("OK").DoesNotSee("As soon as they say yes");

    /// <summary>From the screen that asks for the name.</summary>
    public Player LogsIn(string name, string password = Password) => Types(name, into: "name").Presses(Key.Enter).GivesPassword(password);

    /// <summary>From the screen that asks for the password.</summary>
    public Player GivesPassword(string password = Password) => Sees("What is your password?").Finds(HasOneQuestion).Types(password).Presses(Key.Enter);

    /// <summary>Up to the list of those who have played on this machine.</summary>
    public Player LogsOut() => Does(() =>
    {
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT));
        return Task.CompletedTask;
    }).Sees("Who wants to play?");

    /// <summary>His program learns with each answer how late it is, and asks nothing while he only looks at a screen.</summary>
    public Player HearsTheTime() => Does(() => ServiceLocator.GetInstance<IPrivacyController>().UpdatePrivacyState(default));

    private static bool HasOneQuestion() => App.Scenes.FindAll<TextGraphic>().Count(text => text.Text == "What is your password?") == 1;
}
