# The player's own profile: achievements and their case, a trophy, and every kind of edit.
lobby
run achieve 0 9
see UnLockAchievement
picture unlocked
for _ in {1..10}; do try UnLockAchievement/HideButton; sleep 0.4; done
gone UnLockAchievement
run ring Ruby
press PlayerPlate/ProfileButton
see Profile/TxtHandsPlayed
picture own

press AchievementsButton
press AchievementItem/ClaimButton
picture claim 0.6
press AchievementItem/Information
picture explanation
press CloseExplanation
press Page3
press AchievementCase/CollectButton
picture case 0.7
press CupsTab
press RewardItem
see RewardItem/Green
picture trophies
press RingsTab
press RingSeriesItem/ShowProfileButton
picture rings
key Escape

press EditButton
press InputUsername
key ctrl+a
write Marguerite
press NameUpdateButton
gone NameUpdateButton
press GenderSelecter/Female
press RandomPicture
see UploadPicture/Green
picture random-picture

run photo "$VELL_DATA/../game.log"
see ProfileEditPage/ErrorText
run photo "$out/02-own.png"
see ImageCrop/Area
wheel ImageCrop/Area 1
picture crop
press ImageCrop/Take
gone ImageCrop
picture uploaded 2

press AvatarsTab
press AvatarsVAV/FlagHolder#9
press FlagsTab
press Flags/FlagHolder#12
see Flags/FlagHolder/Green
picture flags
