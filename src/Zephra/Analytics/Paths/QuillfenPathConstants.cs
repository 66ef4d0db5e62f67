namespace Zephra.Analytics;

/// <summary>The names of all paths that are reported, each with the names of its places.</summary>
public static class QuillfenPathConstants
{
    public const string CLIENT_SOURCE_ZEPHRA = "client_zephra";
    public const string CLIENT_SOURCE_GAME = "client";
    public const string INIT = "path_start";
    public const string PATH_ENDED = "path_ended";

    public const string PATH_LOGIN = "login";
    public const string STEP_LOGIN_HISTORY = "login_history";
    public const string STEP_ENTER_USERNAME = "enter_username";
    public const string STEP_ENTER_PASSWORD = "enter_password";
    public const string STEP_RESET_PASSWORD_REQUEST = "reset_password_request";
    public const string STEP_RESET_PASSWORD_REQUEST_SUCCESS = "reset_password_request_successful";
    public const string STEP_RESET_PASSWORD_REQUEST_FAILURE = "reset_password_request_fail";
    public const string STEP_LOGIN_SUCCESSFUL = "successful_login";
    public const string STEP_FIRST_SCENE = "first_scene";
    public const string STEP_NO_EMAIL_REGISTERED = "no_email_registered";
    public const string STEP_PASSWORD_HELP = "password_help";

    public const string PATH_EMAIL_REGISTRATION = "email_registration";
    public const string STEP_EMAIL_POPUP = "email_popup";
    public const string STEP_REGISTER_EMAIL = "register_email";
    public const string STEP_MY_ACCOUNT = "my_account";
    public const string STEP_EMAIL_REGISTRATION_SUBMITTED = "email_registration_submitted";
    public const string STEP_EMAIL_BLOCKED = "email_blocked";
    public const string STEP_EMAIL_ALREADY_EXISTS = "email_already_exists";
    public const string STEP_EXIT_FLOW = "exit_flow";
    public const string STEP_CHANGE_EMAIL = "change_email";
    public const string STEP_EMAIL_REGISTRATION_CANCELLED = "registration_cancelled";
    public const string STEP_EMAIL_FAILED = "email_failed";

    public const string PATH_REGISTRATION = "registration";
    public const string STEP_REGISTRATION_CANCELLED = "registration_cancelled";
    public const string STEP_REGISTRATION_DONE = "registration_done";
    public const string STEP_REGISTRATION_FAILED = "registration_failed";
    public const string STEP_SELECT_BORN_YEAR = "select_born_year";
    public const string STEP_SELECT_BORN_MONTH = "select_born_month";
    public const string STEP_CREATE_PASSWORD = "create_password";
    public const string STEP_CHANGE_USERNAME = "change_username";
    public const string STEP_ENTER_PARENT_EMAIL = "enter_parent_email";
    public const string STEP_TERMS_CONDITIONS = "term_condition";

    public const string PATH_AVATAR_CREATION = "avatar_creation";
    public const string STEP_AVATAR_CREATION_DONE = "avatar_creation_done";
    public const string STEP_CUSTOMIZE_AVATAR = "customize_avatar";
    public const string STEP_CREATE_GUEST_USERNAME = "create_guest_username";
    public const string STEP_GUEST_NAME_FAILED = "guest_naming_failed";

    public const string PATH_VIP = "vip";
    public const string STEP_VIP_SCREEN = "vip_screen";
    public const string STEP_TOP_UP_SCREEN = "top_up_screen";
    public const string STEP_EXIT = "exit";
    public const string STEP_PURCHASE_SUCCESSFUL = "purchase_sucessful";
    public const string STEP_TOP_UP = "TopUp";
    public const string STEP_VIP_PACKAGE = "VipPackage";
    public const string VIP_PREFIX = "vip_";

    public const string PATH_REPORT_PROFILE = "report_profile";
    public const string PATH_REPORT_CONTENT = "report_content";
    public const string STEP_REPORT_START_PAGE = "start_page";
    public const string STEP_REPORT_BULLYING = "bullying";
    public const string STEP_REPORT_CHEATS = "cheats";
    public const string STEP_REPORT_ENDANGERED_CHILD = "endangered_child";
    public const string STEP_REPORT_SELF_HARM = "self_harm";
    public const string STEP_REPORT_SEXUAL_CONTENT = "sexual_content";
    public const string STEP_REPORT_SHARING_ACCOUNTS = "sharing_accounts";
    public const string STEP_REPORT_PASSWORD_SHARING = "password_sharing";
    public const string STEP_REPORT_REQUEST_PERSONAL_INFO = "request_personal_info";
    public const string STEP_REPORT_STOLEN_ACCOUNT = "stolen_account";
    public const string STEP_REPORT_OTHER = "other";
    public const string STEP_REPORT_I_DONT_LIKE_IT = "i_dont_like_it";
    public const string STEP_REPORT_I_AM_WORRIED = "i_am_worried";
    public const string STEP_REPORT_SOMETHING_HARMFUL = "something_harmful";
    public const string STEP_REPORT_HELP_CENTER = "help_center";
    public const string STEP_REPORT_END_PATH = "end_path";
    public const string STEP_REPORT_WANT_TO_REPORT = "want_to_report";
    public const string STEP_REPORT_WANT_TO_BLOCK_PROFILE = "want_to_block_profile";
    public const string STEP_REPORT_WANT_TO_UNFRIEND_PROFILE = "want_to_unfriend_profile";
    public const string STEP_REPORT_WANT_TO_DELETE_COMMENT = "want_to_delete_comment";
    public const string STEP_REPORT_WANT_TO_DELETE_ALL_COMMENTS = "want_to_delete_all_comments";
}
