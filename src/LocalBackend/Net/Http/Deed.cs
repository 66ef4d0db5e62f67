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
    AskForFriendship,
    Invite,
    SendMessage,
    Comment,

    /// <summary>Sending another player out of a common game by a block. It is counted for each pair of players.</summary>
    SendOutOfGame,
}
