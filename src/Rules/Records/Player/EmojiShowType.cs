namespace Vell.Rules;

public enum EmojiShowType { Default, Collectable }
