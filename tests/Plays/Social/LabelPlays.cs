using Zephra.Core;
using Zephra.Social;

namespace Plays.Social;

public sealed class LabelPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ann_and_Ben_become_best_friends_and_sweethearts_until_she_chooses_Clara()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        var (annId, benId) = (ann.ProfileId, ben.ProfileId);
        town.Backend.Befriend(annId, benId);

        ann.Clicks("Friends").Sees("Online").Clicks("Friend").Clicks("Special friend").Sees("Add best friend").Shows("labels-menu");
        ann.Clicks("Add best friend").Sees("Do you want to ask Benny").Clicks("OK").Sees("Cancel best friend");

        ben.Counts("Friends", "1").Clicks("Friends").Counts("Special", "1").Clicks("Special").Sees("Best friends?").Shows("labels-request");
        ben.Clicks("Accept request").Sees("Nobody is waiting").Counts("Special", null).Clicks("Friends", skip: 1).Sees("icon_best_friend").Shows("labels-row");
        ann.Sees("Remove best friend");

        ben.Clicks("Friend").Clicks("Special friend").Clicks("Add sweetheart").Clicks("OK").Sees("Cancel sweetheart").Shows("labels-menu-phone");
        ann.Sees("Benny wants to be your sweetheart!").Shows("labels-question").Clicks("Accept").DoesNotSee("wants to be your sweetheart");
        ben.Sees("Remove sweetheart").Clicks("Remove best friend").Clicks("OK").Sees("Add best friend").Clicks("Close profile").ClosesTheGame();

        var clara = town.Registered("Clara");
        town.Backend.Befriend(annId, clara.ProfileId);
        ann.Clicks("Close profile").Clicks("Here now").Sees("Clara").DoesNotSee("Benny").Clicks("Friend").Clicks("Special friend").Clicks("Add sweetheart");
        ann.Sees("Will it be Clara now? You and Benny stay friends").Clicks("Replace").Sees("Cancel sweetheart");
        ann.Finds(() => ProfileManager.Instance.GetOrCreateProfile(benId)!.LabelRelationObjects is []);

        clara.Does(SpeakGerman).Clicks("Friends").Clicks("Besondere").Sees("Ein Paar?").Shows("labels-request-german").Clicks("Reject request").Sees("Niemand wartet");
        ann.Sees("Add sweetheart");
    }

    private static Task SpeakGerman()
    {
        Managers.LocalizationManager.LoadLanguage("de_de");
        return Task.CompletedTask;
    }
}
