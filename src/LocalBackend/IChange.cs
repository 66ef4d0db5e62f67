using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>An open transaction, with news that players get once it is stored.</summary>
internal interface IChange
{
    Transaction Db { get; }

    void Notify(string profileId, string eventName, JObject payload);
}
