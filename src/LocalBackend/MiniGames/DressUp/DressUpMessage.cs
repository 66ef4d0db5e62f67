/*
 * Names the messages of the dress-up game as plain strings, whose shared prefix keeps them apart
 * from general ones such as game:state.
 */
namespace LocalBackend.MiniGames;

internal static class DressUpMessage
{
    public const string Refresh = "dressup:refresh";
    public const string Init = "dressup:init";
    public const string SetGender = "dressup:setgender";
    public const string Outfit = "dressup:outfit";
    /// <summary>
    /// The text differs from the constant's name, as it does for PlayAgain and Theme, so search for
    /// both.
    /// </summary>
    public const string Done = "dressup:readyforjudgment";
    public const string Rate = "dressup:rate";
    public const string PlayAgain = "dressup:newgameready";
    public const string Theme = "dressup:chal";
    public const string Wardrobe = "dressup:wardrobe";
    public const string ShowOff = "dressup:showoff";
    public const string Rating = "dressup:rating";
    public const string Winner = "dressup:winner";
    public const string RoundEnd = "dressup:roundend";
    public const string GameEnd = "dressup:gameend";
}
