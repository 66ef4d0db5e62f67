using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Creations;

/// <summary>A text for the filter, with its author and the place where it was written.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy))]
public sealed record PreCheckTextVariables(string GameId, string ProfileId, string Culture, string ContentId, string Location, string Text, string TextType);
