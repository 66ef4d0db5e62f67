/*
 * Hands out settings in two steps: a POST to visitors returns a token, and a GET of settings
 * expects it in the Visitor-Token header. Both routes are open to anyone, so the token is checked
 * in Settings itself. The reply starts from the JSON file, and values that the backend works out
 * at each request are laid over it.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Quests;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Startup;

/// <summary>Sends the remote configuration to clients that have signed in. Its file may be changed while the backend runs.</summary>
internal sealed class RemoteConfiguration(Backend backend) : IService
{
    public string Id => "remoteconfiguration";

    public void Map(Routes routes)
    {
        routes.Post("/environments/{environment}/visitors", Access.Anyone, SignIn);
        routes.Get("/environments/{environment}/settings", Access.Anyone, Settings);
    }

    private Reply SignIn(Call call)
    {
        CheckEnvironment(call);
        // One reading of the clock serves both arguments, so they lie exactly RefreshTokenLife
        // apart.
        var now = backend.Clock.Now;
        return Reply.Json(new JObject { ["token"] = Visitors.SignIn(call.Db, now, now + backend.Settings.RefreshTokenLife) });
    }

    private Reply Settings(Call call)
    {
        CheckEnvironment(call);
        if (!Visitors.IsKnown(call.Db, call.Header("Visitor-Token") ?? "", backend.Clock.Now))
            throw new Refusal(401, "unauthorized");
        var settings = backend.Content.Json("seed/remote-configuration.json", new JObject());
        // Written after the file is read, so a switch replaces an entry of the same name.
        foreach (var (name, isOn) in new TownSwitches(backend).Today)
            settings[name] = isOn;
        if (backend.Settings.KnowsAdditions)
            settings["season"] = backend.Seasons.Now?.Name ?? "";
        // Quoted slashes and the invariant culture keep the format the same on every machine.
        if (backend.Settings.HasSeason)
            settings["seasonal_event_end_date"] = backend.SeasonCurrency.SeasonEnd.ToString("yyyy'/'MM'/'dd HH:mm", CultureInfo.InvariantCulture);
        return Reply.Json(settings);
    }

    private void CheckEnvironment(Call call)
    {
        if (call.Route("environment") != backend.Settings.Environment)
            throw Refusal.NotFound("environmentNotFound");
    }
}
