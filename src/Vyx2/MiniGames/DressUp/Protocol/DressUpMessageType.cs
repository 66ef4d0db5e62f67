namespace Vyx2.MiniGames;

/// <summary>The messages between the dress-up game and its server, in addition to those that all games use.</summary>
public static class DressUpMessageType
{
    public const string DressUpInit = "dressup:init";
    public const string DressUpChallenge = "dressup:chal";
    public const string DressUpWardrobe = "dressup:wardrobe";
    public const string DressUpShowOff = "dressup:showoff";
    public const string DressUpRating = "dressup:rating";
    public const string DressUpWinner = "dressup:winner";
    public const string DressUpRoundEnd = "dressup:roundend";
    public const string DressUpGameEnd = "dressup:gameend";

    /// <summary>Requests other garments to choose from. The answer has the same name.</summary>
    public const string WardrobeRefresh = "dressup:refresh";
    public const string SendGender = "dressup:setgender";
    public const string SendOutfit = "dressup:outfit";
    public const string SendReadyForJudgment = "dressup:readyforjudgment";
    public const string SendRating = "dressup:rate";
    public const string ReadyForNextGame = "dressup:newgameready";
}
