using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>A creation as it is uploaded to the store.</summary>
public sealed class PgcUploadingBase : PGCInfoBase
{
    [JsonProperty(Order = -2)]
    public List<PgcUploadingResource>? Resources { get; set; }
}
