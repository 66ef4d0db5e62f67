/*
 * Loads one on-demand text table in German through the localization manager and checks a text it
 * returns against the same entry read directly from the repository's JSON.
 */
using EndToEnd.Content;
using EndToEnd.Net;
using Newtonsoft.Json.Linq;
using Vyx2.Assets;
using Zephra.Core;

namespace EndToEnd.Assets;

public sealed class OnDemandTextTests : IDisposable
{
    private readonly SignedInPlayer player = new("Annabel");

    public void Dispose() => player.Dispose();

    [Fact]
    public void News_come_in_the_players_language()
    {
        var texts = new VYX2OnDemandLocalizationManager();
        Managers.LocalizationManager.Language.SelectedLanguage = "de_de";
        // The expected pair is simply the first property in the file, so the test depends on no
        // fixed key.
        var (key, german) = ((JObject)Repository.ReadJson("texts/on-demand/Marketing/de_de.json")).Properties().Select(text => (text.Name, (string?)text.Value)).First();

        Finish(texts.LoadData(VYX2LocalizationSource.Marketing, CancellationToken.None));

        Assert.True(texts.TryGetValue(VYX2LocalizationSource.Marketing, key, out var shown));
        Assert.Equal(german, shown);
        Assert.Empty(player.Log.Errors);
    }
}
