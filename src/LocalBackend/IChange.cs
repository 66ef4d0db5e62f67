using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>A transaction under way, and the news that players get once it is stored.</summary>
internal interface IChange
{
    Transaction Db { get; }

    void Notify(string profileId, string eventName, JObject payload);
}
