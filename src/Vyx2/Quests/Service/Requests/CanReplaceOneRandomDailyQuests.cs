using System.Globalization;
using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>Asks how many of today's random goals the player may still exchange.</summary>
public sealed class CanReplaceOneRandomDailyQuests() : QuestRequest<int>("GET", "quests", "replace")
{
    protected override int GetSuccessValue(HttpResponseData response) =>
        Convert.ToInt32(JsonText.ReadObject(((HttpResponseDataText)response).Text)?.GetValueOrDefault("value"), CultureInfo.InvariantCulture);
}
