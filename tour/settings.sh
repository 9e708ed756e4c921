# The settings, and what is reached through them.
lobby
run open Settings
picture switches
press SettingsPanel/Music
press SettingsPanel/Language
picture languages
press SettingsPanel/BackButton
wheel SettingsPanel/scrollView 60
press SettingsPanel/Quality
picture quality
wheel SettingsPanel/scrollView 60
press SettingsPanel/Feedback
press FeedBack/Message
write "A fine game."
picture feedback
press FeedBack/SendButton
gone FeedBack

press SettingsPanel/DeleteAccount
press DeleteAccountPage/Price
press DeleteAccountPage/SendButton
see DeleteAccountPage/CancelButton
picture deletion
press DeleteAccountPage/CancelButton
see DeleteAccountPage/SendButton
lobby

run open InAppReview
press InAppReview/Rate
picture review
press Done
gone InAppReview

run link vell://store
see ChipStore
lobby
