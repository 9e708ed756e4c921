namespace Vell.Server;

/// <summary>The profile items that can be won, by their ids. Each is named after its sprite.</summary>
enum Trophy { GoldCup = 1, SilverCup, BronzeCup, GoldMedal, SilverMedal, BronzeMedal, Crown, Star, Diamond, Shark, Dragon, Clover }
