using System.Text.RegularExpressions;

namespace Vell.Server;

/// <summary>What the townsfolk answer to a private message: by a word that they know in it, and in the player's language.</summary>
static class SmallTalk
{
    static readonly Topic Voice = new("", "Good to hear your voice 😊|Loud and clear!", "Sesini duymak güzel 😊|Gayet net duydum!", "سعدت بسماع صوتك 😊|وصلني صوتك بوضوح!");

    static readonly Topic Anything = new("",
        "Ha, true 😄|Tell me about it!|I was just thinking the same|The river has not been kind to me today|One more hand and I stop. I always say that",
        "Haklısın 😄|Hiç sorma!|Ben de aynısını düşünüyordum|Bugün kartlar bana küs|Bir el daha, sonra bırakıyorum. Hep böyle derim",
        "معك حق 😄 صدقت|حدّث ولا حرج!|كنت أفكر في الأمر نفسه.|الورق ليس في صفي اليوم.|يد واحدة وأتوقف، هكذا أقول دائما.");

    static readonly Topic[] Topics =
    [
        new("how are|how's|nasılsın|naber|كيف", "Can't complain, up a little today 😎|Fine! And you?", "Fena değil, bugün biraz kârdayım 😎|İyiyim! Sen?",
            "بخير، ربحت قليلا اليوم 😎 وأنت؟|الحمد لله! وأنت؟"),
        new("play|table|join|game|oyna|masa|نلعب|طاولة", "Take a seat and invite me, I'll come|Gladly! Send me an invitation from your table",
            "Otur ve beni davet et, gelirim|Seve seve! Masandan davet gönder", "اجلس وادعني وسآتي.|بكل سرور! أرسل لي دعوة من طاولتك."),
        new("gift|chips|hediye|çip|هدية", "Look into your inbox now and then 🎁|A gift a day keeps the dealer away 😄",
            "Ara sıra gelen kutuna bak 🎁|Her gün bir hediye, söz değil ama 😄", "تفقد صندوق الوارد من حين لآخر 🎁 هناك مفاجآت|الهدايا تجمع الأصدقاء!"),
        new("thank|ty\\b|teşekkür|sağ ol|شكرا", "Any time!|You're welcome 😊", "Ne demek!|Rica ederim 😊", "على الرحب!|عفوا يا صديقي!"),
        new("luck|gl\\b|şans|حظ", "You too! 🍀|May your aces hold", "Sana da! 🍀|Asların bol olsun", "ولك أيضا!|أتمنى لك أفضل الأوراق."),
        new("bye|gg\\b|night|good game|güle|görüşürüz|وداعا|السلامة", "See you at the tables 👋|Bye for now!", "Masalarda görüşürüz 👋|Hoşça kal!",
            "نلتقي على الطاولات!|إلى اللقاء!"),
        new("hi\\b|hey|hello|hola|selam|merhaba|مرحبا|سلام", "Hey! 👋|Hi there, how are the cards?|Hello! Good to see you",
            "Selam! 👋|Merhaba, kartlar nasıl?|Seni görmek güzel", "أهلا بك!|مرحبا، كيف حال الورق؟|سعدت برؤيتك!"),
    ];

    /// <param name="text">None for a voice message.</param>
    public static string AnswerTo(string? text, string? language)
    {
        var topic = text is null ? Voice : Array.Find(Topics, known => Regex.IsMatch(text, $@"\b({known.Words})", RegexOptions.IgnoreCase)) ?? Anything;
        var lines = language switch { "tr-TR" => topic.Turkish, "ar-SA" => topic.Arabic, _ => topic.English };
        return lines.Split('|').Shuffle().First();
    }

    /// <summary>Each member holds its choices between bars.</summary>
    sealed record Topic(string Words, string English, string Turkish, string Arabic);
}
