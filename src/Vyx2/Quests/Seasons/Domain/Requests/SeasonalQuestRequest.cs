using Newtonsoft.Json;
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

/// <summary>Base class for requests about seasonal quests.</summary>
public abstract class SeasonalQuestRequest<T>(string verb, params string[] path) : QuestRequest<T>(verb, path)
{
    private string Name => GetType().Name;

    /// <summary>Reads the answer to a request that changes something. An unreadable answer counts as a failure.</summary>
    protected T ReadChange(HttpResponseData response)
    {
        try
        {
            return Read<T>(response, $"{Name} Error deserializing quest data") ?? throw new ServiceException($"{Name} Failed. No response data");
        }
        catch (JsonException e)
        {
            throw new ServiceException($"{Name} Failed deserializing quest data. Error: {e.Message}", e);
        }
    }
}
