using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>The way from a game to the program of one player.</summary>
internal interface IGameLine
{
    void Send(string name, JToken? content);

    void Close();

    /// <summary>As a lost network would.</summary>
    void Break();
}
