namespace LocalBackend.Net;

/// <summary>Things that nobody may do too often, because they burden others. <see cref="Allowances"/> contains the limits.</summary>
internal enum Deed
{
    MakeAccount,

    /// <summary>Beginning anew as a guest. It is counted by machine.</summary>
    BeNewGuest,
    SignIn,
    SendMail,

    /// <summary>The same for all accounts behind a network address, because the host hands these mails out himself.</summary>
    SendMailFromAddress,
    OpenMail,
    SaveCreation,

    /// <summary>Storing data. It is counted by network address, because anybody can open many accounts.</summary>
    StoreKilobyte,

    /// <summary>Showing others a new creation. It is counted by network address, too.</summary>
    ShowCreation,
    AskForFriendship,
    Invite,
    SendMessage,
    Comment,

    /// <summary>Sending a player out of a game by a block. It is counted for the blocked player, whoever blocks him.</summary>
    SendOutOfGame,

    /// <summary>Saying something in a room or game.</summary>
    SayLine,

    /// <summary>Covering a part of everybody's screen in a room.</summary>
    ShowNews,

    /// <summary>Greeting somebody with an effect that all rooms of both players show.</summary>
    Greet,

    /// <summary>Using a thing in a room, which may sound or shine for everybody.</summary>
    UseThing,

    /// <summary>Writing to a player, or asking for a friendship, without being a friend. It is counted for the receiver and the sender's address.</summary>
    ReachStranger,

    /// <summary>Taking a friend request back. It is counted for each pair of players.</summary>
    TakeRequestBack,
}
