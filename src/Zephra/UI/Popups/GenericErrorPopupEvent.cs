namespace Zephra.UI;

/// <summary>Asks for a popup which says that something went wrong.</summary>
public sealed class GenericErrorPopupEvent : EventBase
{
    public string Title { get; set; } = "ZEP_ERROR_TITLE";

    public string Body { get; set; } = "ZEP_GENERIC_LOGIN_ERROR";
}
