using System.Runtime.CompilerServices;
using Engine;
using Engine.Input;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;

namespace Plays;

public sealed partial class Town
{
    /// <summary>Whoever is muted is told so at each start, which is not the same for everybody.</summary>
    private static readonly Kind[] Everybody = [.. Enum.GetValues<Kind>().Except([Kind.Muted])];

    /// <summary>For a play that is the same for everybody: its name decides which kind of player it gets. PLAYED_BY=Guest lets guests play all of these.</summary>
    public Player Anybody(string name, bool onPhone = false, [CallerMemberName] string play = "") =>
        Cast(Enum.TryParse(Environment.GetEnvironmentVariable("PLAYED_BY"), out Kind star) ? star : Everybody[play.Sum(letter => letter) % Everybody.Length], name, onPhone);

    /// <summary>Somebody of this kind, who stands in the plaza. Among greetings, what he has been told is still to come.</summary>
    public Player Cast(Kind kind, string name, bool onPhone = false)
    {
        var player = kind switch
        {
            Kind.Guest => Settler(name, onPhone),
            Kind.Adult or Kind.Muted => Registered(name, onPhone),
            _ => Child(name, onPhone),
        };
        player.Kind = kind;
        if (kind == Kind.WaitingChild)
            player.Does(static () => ServiceLocator.GetInstance<IPrivacyController>().SetUserParentEmail("mum@example.org", default));
        var news = TellsWhatHeMayDo(player);

        // For a moment after it has opened, such a popup lets the game ignore clicks.
        return news is null || GreetsPlayers ? player : player.Sees(news).Presses(Key.Escape).DoesNotSee(news).Waits(0.5);
    }

    /// <summary>
    /// Who already has a higher level when the bar first shows it is not congratulated. It is saved that he has been here, so that he is no newcomer when he
    /// comes again, however soon.
    /// </summary>
    private Player Settler(string name, bool onPhone) => Newcomer(name, onPhone).SignsUp().StandsIn()
        .Finds(static () => MyProfile.Instance.Attributes is { CelebratedLevel: > 0, WelcomeVersion: > 0 }, "what level he has")
        .Does(static () => MyProfile.Instance.SaveAttributesAdditionalData(default));

    /// <returns>Words of what he reads then, or none.</returns>
    private string? TellsWhatHeMayDo(Player player)
    {
        switch (player.Kind)
        {
            case Kind.RefusedChild:
                Backend.RefuseAsParent(player.ProfileId);
                return "before you chat and make friends";
            case Kind.AllowedChild:
                Backend.AcceptTermsAsParent(player.ProfileId);
                return "Now you can chat and make friends";
            case Kind.Muted:
                Backend.Sanction(player.ProfileId, "muteforminutes", TimeSpan.FromHours(1));
                return "No chat for";
            default:
                return null;
        }
    }

    /// <summary>Somebody who has an avatar, may chat and stands in the plaza. He does not go through the questions of the registration.</summary>
    public Player Registered(string name, bool onPhone = false) => Settler(name, onPhone).Does(async () =>
    {
        var (registration, privacy) = (Controllers.Get<RegistrationController>(), ServiceLocator.GetInstance<IPrivacyController>());
        await privacy.GetUnderageForYearOfBirth(1999, default);
        await registration.AcceptTerms(default);
        await registration.RegisterUser(new RegistrationData { Username = name, Password = Player.Password }, default);

        // The chat bar asks again when it is told, and guests may not chat.
        await privacy.UpdatePrivacyState(default);
    }).Clicks("OK").DoesNotSee("Your avatar is yours now").Waits(0.3);

    /// <summary>
    /// The same for a child of nine years whose parents have not been asked. <c>town.Backend</c> can answer for them.
    /// </summary>
    public Player Child(string name, bool onPhone = false) => Settler(name, onPhone).Does(async () =>
    {
        var privacy = ServiceLocator.GetInstance<IPrivacyController>();
        await privacy.GetUnderageForYearOfBirth(App.Clock.UtcNow.Year - 9, default);
        await privacy.GetUnderageForMonthOfBirth(5, default);
        await Controllers.Get<RegistrationController>().RegisterUser(new RegistrationData { Username = name, Password = Player.Password }, default);
    }).Clicks("Later").DoesNotSee("has to say yes");
}
