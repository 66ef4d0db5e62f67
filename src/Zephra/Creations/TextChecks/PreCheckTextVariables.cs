using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Zephra.Creations;

/// <summary>A text for the filter, with who has written it and where.</summary>
[JsonObject(NamingStrategyType = typeof(CamelCaseNamingStrategy))]
public sealed record PreCheckTextVariables(string GameId, string ProfileId, string Culture, string ContentId, string Location, string Text, string TextType);
