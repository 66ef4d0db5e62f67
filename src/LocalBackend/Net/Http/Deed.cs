namespace LocalBackend.Net;

/// <summary>What nobody may do without end, since it costs others something. <see cref="Allowances"/> says how often.</summary>
internal enum Deed
{
    MakeAccount,
    SignIn,
    SendMail,
    OpenMail,
    SaveCreation,

    /// <summary>Counted for all accounts of an address, since anybody can make many.</summary>
    StoreKilobyte,
    AskForFriendship,
    Invite,
    SendMessage,
    Comment,
}
