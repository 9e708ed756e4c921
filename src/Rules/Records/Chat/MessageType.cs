/*
 * Decides how a chat line is treated: PublicMessage counts Text and Audio as spoken, and its
 * filter can hide four others.
 */
namespace Vell.Rules;

public enum MessageType
{
    Text,
    ShowCards,
    Audio,
    ChatBanned,
    DefaultNotice,
    Room_In_Out,
    Sit_In_Out,
    Gifts_Emoji,
}
