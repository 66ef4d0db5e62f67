/*
 * Holds one file of an upload; the attributes fix its serialized member names.
 */
using Newtonsoft.Json;

namespace Zephra.Creations;

public sealed record PgcUploadingResource(
    [property: JsonProperty("data")] byte[] Data,
    [property: JsonProperty("extension")] string Extension,
    [property: JsonProperty("resourceType")] string ResourceType);
